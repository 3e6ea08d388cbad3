namespace Game.Data;

public enum EnergyCapBoostType
{
    None,
    EnergyCapOffer,
}

/// <summary>A permanent or timed increase of the energy cap.</summary>
public sealed class EnergyCapBoost
{
    public EnergyCapBoostType Type;
    [ValidRange(0, 10_000)] public int Amount;
    public bool IsTimed;

    /// <summary>In UTC.</summary>
    public DateTime StartTime;
    public float DurationSeconds;

    public bool IsPermanent => !IsTimed;

    public bool IsActive(DateTime utcNow) => IsPermanent || Elapsed(utcNow) < DurationSeconds;

    /// <summary>Returns null for a permanent boost.</summary>
    public TimeSpan? RemainingTime(DateTime now) =>
        IsPermanent ? null : TimeSpan.FromSeconds(Math.Clamp(DurationSeconds - Elapsed(now), 0, TimeSpan.MaxValue.TotalSeconds / 2));

    // Compared in seconds, because adding a corrupt duration to a DateTime could overflow.
    private double Elapsed(DateTime now) => (now - StartTime).TotalSeconds;
}
