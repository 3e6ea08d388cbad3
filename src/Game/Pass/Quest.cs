namespace Game;

/// <summary>An active quest.</summary>
public sealed class Quest(QuestData data)
{
    public QuestData Data { get; } = data;
}
