namespace Game.Core;

/// <summary>A period that began at a saved date, such as the six hours of an offer.</summary>
public readonly record struct Countdown(DateTime Start, double Seconds)
{
    /// <summary>Leaves room to add a corrupt period to a date.</summary>
    private const double MaxSeconds = 3e9;

    public DateTime End => Start.AddSeconds(Seconds);

    /// <summary>Never negative.</summary>
    public TimeSpan Left => LeftAt(GameClock.Now);

    public bool IsOver => Left == TimeSpan.Zero;

    /// <summary>For a period of which only the end is saved.</summary>
    public static Countdown Until(DateTime end) => new(end, 0);

    public TimeSpan LeftAt(DateTime now) => TimeSpan.FromSeconds(Math.Clamp(Seconds - (now - Start).TotalSeconds, 0, MaxSeconds));
}
