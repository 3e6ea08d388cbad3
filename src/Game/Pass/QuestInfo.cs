namespace Game;

public enum Difficulty
{
    None,
    Easy,
    Medium,
    Hard,
}

/// <summary>What a quest asks for.</summary>
public sealed class QuestInfo
{
    public QuestType QuestType;
    public Difficulty Difficulty;
    public ChampionType ChampionType;
    public PetType PetType;

    /// <summary>The text that the player reads.</summary>
    public string Name = "";
    public float TargetValue;

    public static bool operator ==(QuestInfo? left, QuestInfo? right) => Equals(left, right);

    public static bool operator !=(QuestInfo? left, QuestInfo? right) => !Equals(left, right);

    /// <summary>The pet doesn't count.</summary>
    public override bool Equals(object? obj) =>
        obj is QuestInfo other &&
        (QuestType, Difficulty, ChampionType, Name) == (other.QuestType, other.Difficulty, other.ChampionType, other.Name) &&
        MathF.Abs(TargetValue - other.TargetValue) < 0.1f;

    // Without the target: two that are equal may differ a little in it.
    public override int GetHashCode() => HashCode.Combine(QuestType, Difficulty, ChampionType, Name);
}
