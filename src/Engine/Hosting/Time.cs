namespace Engine;

/// <summary>The clock. Game time is scaled and drives waits, tweens, clips and effects; real time never stops.</summary>
public static class Time
{
    /// <summary>Seconds of game time since the last frame.</summary>
    public static float Delta => Host.Current.Clock.Delta;

    public static float RealDelta => Host.Current.Clock.RealDelta;

    public static double Game => Host.Current.Clock.Game;

    /// <summary>Seconds since the host began.</summary>
    public static double Real => Host.Current.Clock.Real;

    /// <summary>How fast the game's time runs: 0 stands still.</summary>
    public static float Scale
    {
        get => Host.Current.Clock.Scale;
        set => Host.Current.Clock.Scale = value;
    }

    public static DateTimeOffset UtcNow => Host.Current.Clock.UtcNow;

    public static DateTimeOffset LocalNow => Host.Current.Clock.LocalNow;
}
