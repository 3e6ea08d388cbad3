namespace Engine;

internal enum WaitKind : byte
{
    Frame,
    FixedStep,
    EndOfFrame,
    Seconds,
    RealSeconds,
    Until,
    Waitable,
    Nested,
}

/// <summary>A yield instruction: tells the scheduler when to resume a coroutine.</summary>
public readonly struct Wait
{
    /// <summary>Resumes in the next frame.</summary>
    public static readonly Wait Frame;

    /// <summary>Resumes after the next fixed step and its contact callbacks.</summary>
    public static readonly Wait FixedStep = new(WaitKind.FixedStep);

    /// <summary>Resumes after the current frame is drawn.</summary>
    public static readonly Wait EndOfFrame = new(WaitKind.EndOfFrame);

    internal readonly WaitKind Kind;
    internal readonly float Duration;
    internal readonly object? Target;
    internal readonly Action<Exception>? OnError;

    private Wait(WaitKind kind, float duration = 0, object? target = null, Action<Exception>? onError = null) =>
        (Kind, Duration, Target, OnError) = (kind, duration, target, onError);

    /// <summary>Waits in scaled game time; 0 or less resumes in the next frame.</summary>
    public static Wait Seconds(float seconds) => new(WaitKind.Seconds, seconds);

    public static Wait RealSeconds(float seconds) => new(WaitKind.RealSeconds, seconds);

    public static Wait Until(Func<bool> condition) => new(WaitKind.Until, 0, condition);

    /// <param name="onError">Handles a failure of the operation. If null, the error propagates to the waiting coroutine.</param>
    public static Wait For(IWaitable operation, Action<Exception>? onError = null) => new(WaitKind.Waitable, 0, operation, onError);

    /// <summary>Runs a nested coroutine to its end. It stops when the outer one stops.</summary>
    public static Wait For(IEnumerator<Wait> coroutine, Action<Exception>? onError = null) => new(WaitKind.Nested, 0, coroutine, onError);
}
