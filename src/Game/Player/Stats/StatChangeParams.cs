namespace Game;

/// <summary>A stat changed by a signed amount.</summary>
public sealed class StatChangeParams(float value, StatType statType, StatSourceFlag statSourceFlag)
{
    public float Value { get; } = value;

    public StatType StatType { get; } = statType;

    /// <summary>The source that changed.</summary>
    public StatSourceFlag StatSourceFlag { get; } = statSourceFlag;
}
