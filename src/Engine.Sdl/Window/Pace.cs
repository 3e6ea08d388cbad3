using System.Diagnostics;
using static SDL.SDL3;

namespace Engine;

/// <summary>Gives frames an even rhythm where the display doesn't.</summary>
/// <param name="isSynchronous">Showing a frame waits for the display already.</param>
internal sealed class Pace(bool isSynchronous)
{
    private const double ShortestFrame = 1 / 60.0;

    private long last = Stopwatch.GetTimestamp();
    private double early;

    /// <summary>Wait for the time of the next frame.</summary>
    /// <returns>The seconds since the last one.</returns>
    public float NextFrame()
    {
        double passed = Stopwatch.GetElapsedTime(last).TotalSeconds;
        if (!isSynchronous && passed + early < ShortestFrame)
        {
            SDL_DelayPrecise((ulong)((ShortestFrame - passed - early) * 1e9));
        }

        long now = Stopwatch.GetTimestamp();
        double seconds = Stopwatch.GetElapsedTime(last, now).TotalSeconds;

        // A frame that came late is followed by one as much sooner, so that sixty still make a second.
        early = Math.Clamp(early + seconds - ShortestFrame, 0, ShortestFrame / 10);
        last = now;
        return (float)seconds;
    }
}
