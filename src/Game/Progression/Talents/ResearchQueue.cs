namespace Game.Progression;

/// <summary>A slot for one running research.</summary>
public sealed class ResearchQueue(int queueIndex, bool isPremium)
{
    public int QueueIndex => queueIndex;

    public bool IsPremium => isPremium;

    /// <summary>False while the premium queue is closed.</summary>
    public bool IsActive { get; internal set; } = true;

    public Research? Research { get; internal set; }

    public bool IsEmpty() => Research == null;
}
