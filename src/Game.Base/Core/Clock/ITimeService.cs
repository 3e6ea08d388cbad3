using Engine;

namespace Game.Core;

/// <summary>The source of <see cref="GameClock"/>, through which the rules and screens use it.</summary>
public interface ITimeService
{
    /// <summary>Raised at most once a second with the time in UTC.</summary>
    event Action<DateTime>? OnTimeUpdate;

    DateTime GetTimeUtc { get; }

    /// <summary>Completes when the clock is ready.</summary>
    IEnumerator<Wait> Init();

    /// <summary>Called once a frame.</summary>
    void ManualUpdate();

    TimeSpan GetTimeSpanUntilMidnightLocal()
    {
        var now = GetTimeUtc;
        return Time.ToUtc(Time.ToLocal(now).Date.AddDays(1)) - now;
    }
}
