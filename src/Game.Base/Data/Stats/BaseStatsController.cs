namespace Game.Data;

/// <summary>A source of stat bonuses. Implementations raise <see cref="OnStatChange"/> after every change.</summary>
public abstract class BaseStatsController
{
    public Action<StatChangeParams>? OnStatChange { get; set; }

    /// <summary>The single flag that identifies this source.</summary>
    public abstract StatSourceFlag StatSourceFlag { get; }

    /// <summary>This source's current bonus to a stat; 0 if it has none.</summary>
    public abstract float GetStat(StatType statType);
}
