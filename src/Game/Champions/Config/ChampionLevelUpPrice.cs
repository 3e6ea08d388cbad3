using Game.Data;

namespace Game.Champions;

/// <summary>How much more a level costs than the one before.</summary>
public sealed class ChampionLevelUpPrice
{
    [ValidRange(0, 1e9)] public float ChampionShardAmount, UpgradeTokenAmount;
}
