namespace Game.Data;

/// <summary>A bonus to one stat, as stored in tables and saved games.</summary>
[Serializable]
public sealed class StatModification
{
    public StatType StatType;
    [ValidRange(float.MinValue)] public float Value;

    public static StatModification CreateStatModification(StatType statType, float value) => new() { StatType = statType, Value = value };

    public static StatModification CreateStatModification(StatModification other) => CreateStatModification(other.StatType, other.Value);
}
