namespace Game.Pass;

/// <summary>A quest definition in the pass's table.</summary>
public sealed class QuestConfig
{
    public QuestInfo QuestInfo = new();
}
