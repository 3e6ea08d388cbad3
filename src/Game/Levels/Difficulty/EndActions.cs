using Game.Core;

namespace Game.Levels;

/// <summary>The two steps that end a run: one runs immediately, the other after a delay.</summary>
public readonly record struct EndActions(Action Immediate, Action Delayed)
{
    /// <param name="result">The state that shows the result.</param>
    public EndActions(Action immediate, State result)
        : this(immediate, () => EventChannels.StateEntered.Invoke(result))
    {
    }
}
