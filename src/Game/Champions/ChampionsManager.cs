using Engine;
using Game.Core;
using Game.Data;
using Game.Hero;
using Game.Levels;
using Game.Pass;
using Game.Player;

namespace Game.Champions;

/// <summary>Entry point of the champions feature. Opens and closes slots by progress and by the season pass.</summary>
public sealed class ChampionsManager : Singleton<ChampionsManager>
{
    private TimelinePassManager _timelinePassManager = null!;

    public ChampionsConfig Config => field ??= ChampionsConfig.Current;

    public ChampionsRemoteConfig RemoteConfig => Settings.Get<ChampionsRemoteConfig>();

    public ChampionsSaveController SaveController => field ??= new(Data, Config, RemoteConfig, StatsController);

    public ChampionsStatsController StatsController => field ??= new(Data);

    public ChampionsAddressableController AddressableController => field ??= new(Config, SaveController);

    public bool IsFeatureUnlock => !FeatureUnlockRemoteConfig.Current.IsNavigationStateLocked(NavigationState.Champions);

    public IReadOnlyList<BaseStatsController> StatsControllers => [StatsController];

    /// <inheritdoc cref="ChampionsConfig.CrowdSpacingOffset"/>
    public float CrowdSpacingOffset => Config.CrowdSpacingOffset;

    /// <inheritdoc cref="HeroManager.WarriorLevelToGetExtraDamageFromActiveEra"/>
    public int WarriorLevelToGetExtraDamageFromActiveEra => Config.WarriorLevelToGetExtraDamageFromActiveEra;

    private static ChampionsPersistentData Data => ChampionsPersistentData.Current;

    /// <summary>Completes when the active champions' models are loaded.</summary>
    public IEnumerator<Wait> Init(TimelinePassManager timelinePassManager)
    {
        _timelinePassManager = timelinePassManager;
        yield return Wait.For(AddressableController.Init());
        SaveController.RecalculateChampionGroups();
        TryUnlockSlots();
        SetPremiumSlotState(false);
        LevelManager.OnLevelConstructed += TryUnlockSlots;
        CrowdController.CompanionsJoining += static crowd => crowd.Add(new ChampionLineup()).Refresh();
        PlayerRatingCalculator.Instance.Add(nameof(ChampionsRating), PlayerRatingCalculator.GetChampionsRating);
        timelinePassManager.OnPremiumActivate += SetPremiumSlotState;
        timelinePassManager.OnSeasonStarted += () => SetPremiumSlotState(false);
    }

    public bool IsPremiumSlot(int slotIndex) => RemoteConfig.data.IsPremiumSlotActive && slotIndex == Config.PremiumSlotIndex;

    /// <summary>A slot that was opened by progress or bought stays open, except for the one that the pass can open.</summary>
    public void TryUnlockSlots()
    {
        var progress = LevelData.Current.GetDisplayedTimelineEraPair();
        foreach (int slot in Enumerable.Range(0, Config.MaximumActiveChampionCount).Where(slot => !IsPremiumSlot(slot)))
        {
            if (Config.ShouldSlotUnlocked(slot, progress))
            {
                SaveController.UnlockSlot(slot, "timeline");
            }
            else if (!SaveController.IsSlotUnlocked(slot) || slot == Config.PremiumSlotIndex)
            {
                SaveController.LockSlot(slot);
            }
        }
    }

    /// <param name="isBoughtFromLastOffer">True if premium was bought between seasons; the next season's start decides then.</param>
    public void SetPremiumSlotState(bool isBoughtFromLastOffer)
    {
        if (!RemoteConfig.data.IsPremiumSlotActive)
        {
            TryUnlockSlots();
            SaveController.ClearLockedSlots();
        }
        else if (!isBoughtFromLastOffer && _timelinePassManager.IsPremiumUser)
        {
            SaveController.UnlockSlot(Config.PremiumSlotIndex, "timeline_pass");
        }
        else if (!isBoughtFromLastOffer)
        {
            SaveController.LockSlot(Config.PremiumSlotIndex);
            SaveController.ClearSlot(Config.PremiumSlotIndex);
        }
    }

    /// <summary>Unlocks for free.</summary>
    public void UnlockChampion(ChampionType championType) => SaveController.TryUnlockChampion(championType, 0, 0);

    protected override void OnDestroyed() => LevelManager.OnLevelConstructed -= TryUnlockSlots;
}
