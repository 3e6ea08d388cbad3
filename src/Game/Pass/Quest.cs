namespace Game;

/// <summary>A quest that runs.</summary>
public sealed class Quest(QuestData data)
{
    public QuestData Data { get; } = data;
}
