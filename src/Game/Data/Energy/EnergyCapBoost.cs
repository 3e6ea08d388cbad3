namespace Game;

public enum EnergyCapBoostType
{
    None,
    EnergyCapOffer,
}

/// <summary>Raises the energy cap, for good or for a while.</summary>
public sealed class EnergyCapBoost
{
    public EnergyCapBoostType Type;
    public int Amount;
    public bool IsTimed;

    /// <summary>In UTC.</summary>
    public DateTime StartTime;
    public float DurationSeconds;

    public bool IsPermanent => !IsTimed;

    public bool IsActive(DateTime utcNow) => IsPermanent || Elapsed(utcNow) < DurationSeconds;

    /// <summary>Null for one without an end.</summary>
    public TimeSpan? RemainingTime(DateTime now) =>
        IsPermanent ? null : TimeSpan.FromSeconds(Math.Clamp(DurationSeconds - Elapsed(now), 0, TimeSpan.MaxValue.TotalSeconds / 2));

    // Seconds, not dates: a damaged duration must not leave the calendar.
    private double Elapsed(DateTime now) => (now - StartTime).TotalSeconds;
}
