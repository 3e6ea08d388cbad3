using Game.Data;

namespace Game.Champions;

public sealed class ChampionUnlockPriceData
{
    public ChampionType ChampionType;

    /// <summary>In unlock tokens.</summary>
    [ValidRange(0, 1e9)] public float Value;
}
