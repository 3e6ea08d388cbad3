namespace Game.Data;

/// <summary>Describes a stat change. <see cref="Value"/> is the signed difference.</summary>
public sealed class StatChangeParams(float value, StatType statType, StatSourceFlag statSourceFlag)
{
    public float Value { get; } = value;

    public StatType StatType { get; } = statType;

    /// <summary>The source that changed.</summary>
    public StatSourceFlag StatSourceFlag { get; } = statSourceFlag;
}
