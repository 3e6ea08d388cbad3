namespace Game.Core;

/// <summary>A period that began at a saved date, such as the six hours of an offer.</summary>
public readonly record struct Countdown(DateTime Start, double Seconds)
{
    /// <summary>Leaves room to add a corrupt period to a date.</summary>
    private const double MaxSeconds = 3e9;

    /// <summary>Never negative.</summary>
    public TimeSpan Left => LeftAt(GameClock.Now);

    public bool IsOver => Left == TimeSpan.Zero;

    public TimeSpan LeftAt(DateTime now) => TimeSpan.FromSeconds(Math.Clamp(Seconds - (now - Start).TotalSeconds, 0, MaxSeconds));
}
