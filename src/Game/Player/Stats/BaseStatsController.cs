namespace Game;

/// <summary>A source of stat bonuses. It raises <see cref="OnStatChange"/> after each change of what it gives.</summary>
public abstract class BaseStatsController
{
    public Action<StatChangeParams>? OnStatChange { get; set; }

    /// <summary>The one bit of this source.</summary>
    public abstract StatSourceFlag StatSourceFlag { get; }

    /// <summary>What this source gives to a stat now; 0 for those it doesn't touch.</summary>
    public abstract float GetStat(StatType statType);
}
