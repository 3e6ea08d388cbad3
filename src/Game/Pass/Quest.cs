namespace Game.Pass;

/// <summary>An active quest.</summary>
public sealed class Quest(QuestData data)
{
    public QuestData Data { get; } = data;
}
