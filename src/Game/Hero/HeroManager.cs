using Game.Core;
using Game.Data;
using Game.Player;

namespace Game.Hero;

/// <summary>Entry point of the hero feature. Both kinds of item always count; the remote switch picks the screens and chests.</summary>
public sealed class HeroManager : Singleton<HeroManager>
{
    private HeroesSavedData _saveData = null!;

    public HeroConfig Config => field ??= HeroConfig.Current;

    public HeroItemConfig ItemConfig => field ??= HeroItemConfig.Current;

    public UseItemSetsRemoteConfig UseItemSetsRemoteConfig => Settings.Get<UseItemSetsRemoteConfig>();

    public bool UseItemSets => UseItemSetsRemoteConfig.UseItemSets;

    public HeroItemController ItemController { get; private set; } = null!;

    public HeroItemStatsController ItemStatsController { get; private set; } = null!;

    public HeroItemSaveController ItemSaveController { get; private set; } = null!;

    public ItemChestController ChestController { get; private set; } = null!;

    public HeroItemV2Controller ItemV2Controller { get; private set; } = null!;

    public HeroItemV2SaveController ItemV2SaveController { get; private set; } = null!;

    public HeroItemV2StatsController ItemV2StatsController { get; private set; } = null!;

    public ItemChestV2Controller ChestV2Controller { get; private set; } = null!;

    public HeroItemSetController ItemSetController { get; private set; } = null!;

    public HeroItemSetStatsController ItemSetStatsController { get; private set; } = null!;

    /// <summary>Equipment stat sources in query order.</summary>
    public IReadOnlyList<BaseStatsController> StatsControllers =>
        [ItemStatsController.ItemBaseStatsController, ItemStatsController.ItemCrowdStatsController, ItemSetStatsController, ItemV2StatsController];

    public bool IsHeroUnlocked => HeroesSavedData.Current.IsHeroesUnlocked;

    /// <summary>True if the progress opens the hero panel, whatever the saved flag says.</summary>
    public bool IsFeatureUnlock => !FeatureUnlockRemoteConfig.Current.IsNavigationStateLocked(NavigationState.Hero);

    /// <inheritdoc cref="HeroConfig.WarriorLevelToGetExtraDamageFromActiveEra"/>
    public int WarriorLevelToGetExtraDamageFromActiveEra => Config.WarriorLevelToGetExtraDamageFromActiveEra;

    public void AddHeroes(CrowdController crowd)
    {
        crowd.Add(new FinishLineShockWave());
        if (IsHeroUnlocked)
        {
            HeroWarrior.Spawn(crowd, Config);
        }
    }

    public void Init()
    {
        if (ItemConfig.CountToMergeItems < 2)
        {
            throw new InvalidDataException("tables/hero/items.json: CountToMergeItems must be at least 2."); // merging everything would never end
        }

        _saveData = HeroesSavedData.Current;
        var dataV2 = HeroItemV2PersistentData.Current;
        var setData = ItemSetRecord.Current;
        if (!IsHeroUnlocked)
        {
            EventChannels.EraCompleted.OnValueChanged += TryToUnlockHero;
            TryToUnlockHero();
        }

        ItemStatsController = new(_saveData);
        ItemSaveController = new(_saveData, ItemConfig);
        ChestController = new(_saveData, ItemConfig);
        ItemController = new(ItemSaveController, ItemStatsController, ItemConfig);
        ItemV2StatsController = new(dataV2);
        ItemV2SaveController = new(dataV2, ItemConfig);
        ChestV2Controller = new(dataV2, ItemConfig);
        ItemV2Controller = new(ItemV2SaveController, ItemV2StatsController, ItemConfig);
        ItemSetStatsController = new(setData);
        ItemSetController = new(ItemSetStatsController, setData, ItemV2Controller, ItemV2SaveController, ItemConfig);
        RecalculateHeroStats();
        RecalculateHeroV2Stats(dataV2, setData);
        ObjectPoolManager.Instance.GameplayPoolData.Add(FinishLineShockWaveParticle.Template, 1);
        CrowdController.CompanionsJoining += AddHeroes;
        PlayerRatingCalculator.Instance.Add(nameof(HeroRating), PlayerRatingCalculator.GetHeroRating);
    }

    public void TryToUnlockHero()
    {
        if (!IsHeroUnlocked && IsFeatureUnlock)
        {
            EventChannels.EraCompleted.OnValueChanged -= TryToUnlockHero;
            _saveData.UnlockHero();
        }
    }

    public bool CanRestoreHeroKeys() => UseItemSets && ChestController.GetTotalBoughtChestCount() > 0 && !_saveData.IsNewHeroRestored;

    public int GetChestKeyAmount(ChestData chestData) => ChestController.GetBoughtChestCount(chestData);

    /// <summary>Refunds, once, a key for every chest of levelled items that the player opened.</summary>
    public bool RestoreKeys(ChestData commonChestData, ChestData rareChestData)
    {
        if (!CanRestoreHeroKeys())
        {
            return false;
        }

        foreach (var chest in new[] { commonChestData, rareChestData })
        {
            chest.KeyCurrency.Credit(GetChestKeyAmount(chest), GameMode.Any);
        }

        _saveData.RestoreHero();
        return true;
    }

    private void RecalculateHeroStats()
    {
        _saveData.ClearHeroBuffMultipliers();
        _saveData.ClearPassiveBuffs();
        foreach (var record in _saveData.ItemInventory)
        {
            if (ItemConfig.GetItem(record.ItemKey) is { } item)
            {
                if (ItemController.IsEquipped(item))
                {
                    ItemStatsController.ApplyBuffs(item, record.Level);
                }

                ItemStatsController.ApplyPassiveBuffs(item, record.Level);
            }
        }
    }

    /// <summary>The active set follows from the equipped items, so a damaged record can't grant or withhold its bonus.</summary>
    private void RecalculateHeroV2Stats(HeroItemV2PersistentData data, ItemSetRecord setData)
    {
        data.StatModifications = [];
        setData.ItemSetBuffs = [];
        setData.ActiveItemSetKey = SerializableGuid.Empty;
        foreach (var record in data.ItemInventory)
        {
            if (ItemConfig.GetItemV2(record.Key) is { } item && ItemV2Controller.IsEquippedAnyRarity(item))
            {
                ItemV2StatsController.ApplyStats(new(item, record.EquipStatus.RarityQuality));
            }
        }

        ItemSetController.RefreshActiveItemSet();
    }
}
