using Engine;

namespace Game;

/// <summary>The champions who fight in the crowd.</summary>
public sealed class ChampionsManager : Singleton<ChampionsManager>
{
    /// <summary>What champions and their groups add.</summary>
    public IReadOnlyList<BaseStatsController> StatsControllers => [];

    /// <summary>How far before the crowd champions run.</summary>
    public float CrowdSpacingOffset => 0.6f;

    public ChampionsConfig Config { get; } = new();

    public ChampionsStatsController StatsController { get; } = new();

    /// <inheritdoc cref="HeroManager.WarriorLevelToGetExtraDamageFromActiveEra"/>
    public int WarriorLevelToGetExtraDamageFromActiveEra => Config.WarriorLevelToGetExtraDamageFromActiveEra;

    /// <summary>Bring the active champions into a crowd.</summary>
    public void AddChampions(CrowdController crowd, List<ChampionWarrior> champions) { }

    /// <summary>Wait until the models of the active champions are there.</summary>
    public IEnumerator<Wait> Init(TimelinePassManager timelinePassManager)
    {
        yield break;
    }

    /// <summary>The shards that the player needs most: those of the unlocked champion who has the fewest.</summary>
    public CurrencyType GetNextChampionShardToCollect()
    {
        var currencies = CurrencyManager.Instance;
        return DataManager.Instance.GetSaveableData<ChampionsPersistentData>().ChampionPersistentDatas
            .Where(static champion => champion.IsUnlocked)
            .Select(static champion => Enum.TryParse($"{champion.ChampionType}ChampionShard", out CurrencyType shard) ? shard : CurrencyType.None)
            .Where(static shard => shard != CurrencyType.None)
            .OrderBy(currencies.GetCurrencyAmount)
            .FirstOrDefault(CurrencyType.VikingChampionShard);
    }
}
