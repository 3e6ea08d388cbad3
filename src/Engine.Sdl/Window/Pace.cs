using System.Diagnostics;
using static SDL.SDL3;

namespace Engine;

/// <summary>Limits the frame rate to 60 per second when vsync is off.</summary>
/// <param name="hasVSync">True if presenting a frame already waits for the display.</param>
internal sealed class Pace(bool hasVSync)
{
    private const double TargetFrameSeconds = 1 / 60.0;

    private long last = Stopwatch.GetTimestamp();
    private double catchUp;

    /// <summary>Sleeps until the next frame is due.</summary>
    /// <returns>Seconds since the previous frame.</returns>
    public float NextFrame()
    {
        double elapsed = Stopwatch.GetElapsedTime(last).TotalSeconds;
        if (!hasVSync && elapsed + catchUp < TargetFrameSeconds)
        {
            SDL_DelayPrecise((ulong)((TargetFrameSeconds - elapsed - catchUp) * 1e9));
        }

        long now = Stopwatch.GetTimestamp();
        double seconds = Stopwatch.GetElapsedTime(last, now).TotalSeconds;

        // Shorten the frame after a late one, so that the average stays at 60 per second.
        catchUp = Math.Clamp(catchUp + seconds - TargetFrameSeconds, 0, TargetFrameSeconds / 10);
        last = now;
        return (float)seconds;
    }
}
