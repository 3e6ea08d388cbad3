namespace Game.Data;

/// <summary>A source of stat bonuses. Implementations call <see cref="ReportChange"/> after every change.</summary>
public abstract class BaseStatsController
{
    public event Action<StatChangeParams>? OnStatChange;

    /// <summary>The single flag that identifies this source.</summary>
    public abstract StatSourceFlag StatSourceFlag { get; }

    /// <summary>This source's current bonus to a stat; 0 if it has none.</summary>
    public abstract float GetStat(StatType statType);

    /// <param name="change">The difference, not the new value.</param>
    protected void ReportChange(float change, StatType statType) => OnStatChange?.Invoke(new StatChangeParams(change, statType, StatSourceFlag));
}
