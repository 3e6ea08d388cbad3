using Engine;
using Game.Core;
using Game.Data;
using Game.Hero;

namespace Game.Champions;

/// <summary>The roster and the settings shared by all champions.</summary>
[Table]
[WarmUp("champions/champions")]
public sealed class ChampionsConfig
{
    public int MaximumActiveChampionCount = 3;
    public int MaximumChampionLevel = 15;
    public float DefaultChampionWarriorScale = 1.3f;

    /// <summary>Extra distance between the champions and the crowd behind them.</summary>
    public float CrowdSpacingOffset = 0.2f;

    /// <inheritdoc cref="HeroManager.WarriorLevelToGetExtraDamageFromActiveEra"/>
    public int WarriorLevelToGetExtraDamageFromActiveEra = 4;
    public int PlaceholderComingSoonChampionCount = 2;
    public int PremiumSlotIndex = 2;

    /// <summary>In unlock order.</summary>
    public List<Champion> Champions = [];

    /// <summary>The ascending champion levels from which each skill is the active one.</summary>
    public List<int> SkillsUnlockLevels = [];
    public List<ChampionGroupStatData> StatsToActivateByChampionGroup = [];
    public Dictionary<ChampionGroup, ChampionGroupProperties> ChampionGroupProperties = [];

    public static ChampionsConfig Current => Tables.Get<ChampionsConfig>("champions/champions");

    private static ChampionsSaveController Save => ChampionsManager.Instance.SaveController;

    public bool TryGetChampion(ChampionType championType, out Champion champion) =>
        (champion = Champions.Find(championType, static (candidate, type) => candidate.ChampionType == type)!) != null;

    /// <summary>Allocates nothing: the crowd's power is worked out again and again in a run.</summary>
    public bool TryGetActiveSkillIndex(int level, out int index)
    {
        index = SkillsUnlockLevels.Count - 1;
        while (index >= 0 && SkillsUnlockLevels[index] > level)
        {
            index--;
        }

        return index >= 0;
    }

    public int GetSkillUnlockLevel(int skillIndex) => SkillsUnlockLevels[skillIndex];

    public int GetRequiredSkillCount() => SkillsUnlockLevels.Count;

    public bool TryGetChampionGroupStatData(int activeCount, out ChampionGroupStatData statData) =>
        (statData = StatsToActivateByChampionGroup.Find(tier => tier.ActiveCount == activeCount)!) != null;

    public bool TryGetChampionGroupProperties(ChampionGroup championGroup, out ChampionGroupProperties properties) =>
        ChampionGroupProperties.TryGetValue(championGroup, out properties!);

    public bool TryGetSlotUnlockTimelineEraPair(int slotIndex, out TimeLineEraPair timeLineEraPair) =>
        (timeLineEraPair = ChampionsManager.Instance.RemoteConfig.data.ChampionSlotUnlockTimes.ElementAtOrDefault(slotIndex)!) is not null;

    public bool ShouldSlotUnlocked(int slotIndex, TimeLineEraPair currentTimelineEraPair) =>
        TryGetSlotUnlockTimelineEraPair(slotIndex, out var unlockPoint) && currentTimelineEraPair >= unlockPoint;

    public bool TryGetNextUnlockableChampion(out ChampionType championType)
    {
        championType = Champions.Find(static champion => !Save.IsChampionUnlocked(champion.ChampionType))?.ChampionType ?? ChampionType.None;
        return championType != ChampionType.None;
    }

    /// <summary>Picks the shard that a generic shard reward pays: that of the champion who has received least so far, weighted by rarity.</summary>
    public CurrencyType GetNextChampionShardToCollect()
    {
        var unlocked = Save.GetUnlockedChampions().Select(type => Champions.Find(champion => champion.ChampionType == type)).OfType<Champion>().ToList();
        var neediest = unlocked
            .Where(static champion => !Save.IsChampionMaxLevel(champion.ChampionType))
            .MinBy(static champion => GetAllTimeCollectedShardAmount(champion) * champion.Rarity.ChampionProperties.ShardValueMultiplier);
        if (neediest == null && unlocked.Count > 0)
        {
            VaskLogger.Log("All champions have been collected,selecting random", LogCategoryType.Champion);
            return unlocked[Rng.Shared.NextInt(unlocked.Count)].ShardType;
        }

        return (neediest ?? Champions[0]).ShardType;
    }

    /// <summary>The shards spent on levels plus the shards held.</summary>
    public static float GetAllTimeCollectedShardAmount(Champion champion) =>
        Enumerable.Range(1, Save.GetChampionLevel(champion.ChampionType)).Sum(level => champion.GetLevelUpPrice(level)[0].Amount) +
        champion.ShardType.Balance();
}
