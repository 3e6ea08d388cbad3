using Engine;
using Game.Core;
using Game.Data;
using Game.Hero;
using Game.Pass;
using Game.Player;

namespace Game.Champions;

/// <summary>Entry point of the champions feature.</summary>
public sealed class ChampionsManager : Singleton<ChampionsManager>
{
    /// <summary>Stat sources for champion and champion group bonuses.</summary>
    public IReadOnlyList<BaseStatsController> StatsControllers => [];

    /// <summary>Extra distance between the champions and the crowd behind them.</summary>
    public float CrowdSpacingOffset => 0.6f;

    public ChampionsConfig Config { get; } = new();

    public ChampionsStatsController StatsController { get; } = new();

    /// <inheritdoc cref="HeroManager.WarriorLevelToGetExtraDamageFromActiveEra"/>
    public int WarriorLevelToGetExtraDamageFromActiveEra => Config.WarriorLevelToGetExtraDamageFromActiveEra;

    /// <summary>Completes when the active champions' models are loaded.</summary>
    public IEnumerator<Wait> Init(TimelinePassManager timelinePassManager)
    {
        yield break;
    }

    /// <summary>Returns the shard currency of the unlocked champion with the fewest shards.</summary>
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
