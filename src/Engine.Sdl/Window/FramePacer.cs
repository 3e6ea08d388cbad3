using System.Diagnostics;
using static SDL.SDL3;

namespace Engine;

/// <summary>Limits the frame rate to 60 per second when vsync is off.</summary>
/// <param name="hasVSync">True if presenting a frame already waits for the display.</param>
internal sealed class FramePacer(bool hasVSync)
{
    private const double TargetFrameSeconds = 1 / 60.0;

    private long _last = Stopwatch.GetTimestamp();
    private double _catchUp;

    /// <summary>Sleeps until the next frame is due.</summary>
    /// <returns>Seconds since the previous frame.</returns>
    public float NextFrame()
    {
        double elapsed = Stopwatch.GetElapsedTime(_last).TotalSeconds;
        if (!hasVSync && elapsed + _catchUp < TargetFrameSeconds)
        {
            SDL_DelayPrecise((ulong)((TargetFrameSeconds - elapsed - _catchUp) * 1e9));
        }

        long now = Stopwatch.GetTimestamp();
        double seconds = Stopwatch.GetElapsedTime(_last, now).TotalSeconds;

        // Shorten the frame after a late one, so that the average stays at 60 per second.
        _catchUp = Math.Clamp(_catchUp + seconds - TargetFrameSeconds, 0, TargetFrameSeconds / 10);
        _last = now;
        return (float)seconds;
    }
}
