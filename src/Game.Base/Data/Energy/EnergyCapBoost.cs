using Game.Core;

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

    private Countdown Countdown => new(StartTime, DurationSeconds);

    public bool IsActive(DateTime utcNow) => IsPermanent || Countdown.LeftAt(utcNow) > TimeSpan.Zero;

    /// <summary>Returns null for a permanent boost.</summary>
    public TimeSpan? RemainingTime(DateTime now) => IsPermanent ? null : Countdown.LeftAt(now);
}
