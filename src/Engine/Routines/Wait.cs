namespace Engine;

internal enum WaitKind : byte
{
    Frame,
    FixedStep,
    EndOfFrame,
    Seconds,
    RealSeconds,
    Until,
    Thing,
    Steps,
}

/// <summary>What a routine yields: when it wants to go on.</summary>
public readonly struct Wait
{
    /// <summary>Until the next frame.</summary>
    public static readonly Wait Frame;

    /// <summary>Until the contacts of the next fixed step are told.</summary>
    public static readonly Wait FixedStep = new(WaitKind.FixedStep);

    /// <summary>Until this frame is drawn.</summary>
    public static readonly Wait EndOfFrame = new(WaitKind.EndOfFrame);

    internal readonly WaitKind Kind;
    internal readonly float Length;
    internal readonly object? What;
    internal readonly Action<Exception>? OnError;

    private Wait(WaitKind kind, float length = 0, object? what = null, Action<Exception>? onError = null) =>
        (Kind, Length, What, OnError) = (kind, length, what, onError);

    /// <summary>Seconds of the game's time; 0 or less means the next frame.</summary>
    public static Wait Seconds(float game) => new(WaitKind.Seconds, game);

    public static Wait RealSeconds(float seconds) => new(WaitKind.RealSeconds, seconds);

    public static Wait Until(Func<bool> condition) => new(WaitKind.Until, 0, condition);

    /// <param name="onError">Hears why the thing failed; without it the waiting routine ends with that error too.</param>
    public static Wait For(IWaitable thing, Action<Exception>? onError = null) => new(WaitKind.Thing, 0, thing, onError);

    /// <summary>Run other steps first. They stop with this routine.</summary>
    public static Wait For(IEnumerator<Wait> steps, Action<Exception>? onError = null) => new(WaitKind.Steps, 0, steps, onError);
}
