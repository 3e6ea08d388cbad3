using static SDL.SDL3;

namespace Engine;

/// <summary>Limits the frame rate when presenting a frame doesn't wait for the display.</summary>
/// <param name="hasVSync">True if the driver has promised to wait. Some are set to ignore that, so it's verified.</param>
/// <param name="refreshRate">Frames per second of the window's display; it changes when the window moves to another one.</param>
internal sealed class FramePacer(bool hasVSync, Func<float> refreshRate, TimeProvider clock, Action<double> sleep)
{
    private const double DefaultRate = 60;

    /// <summary>The shortest frame while loading, which leaves the processors to the threads that load.</summary>
    private const double LoadingSeconds = 0.001;

    /// <summary>After so many, the game waits for something slower, such as an answer of the player.</summary>
    private const int MaxLoadingFrames = 300;

    /// <summary>Long enough to average out the short frames that follow a late one.</summary>
    private const int FramesToVerify = 120;

    private long _last = clock.GetTimestamp();
    private double _frameSeconds = 1 / DefaultRate;
    private double _catchUp;
    private double _verifiedSeconds;
    private int _verifiedFrames;
    private int _loadingFrames;

    public FramePacer(Window window)
        : this(window.HasVSync, () => window.RefreshRate, TimeProvider.System, static seconds => SDL_DelayPrecise((ulong)(seconds * 1e9)))
    {
    }

    /// <summary>True if presenting the next frame should not wait for the display, because the player waits for the game.</summary>
    public bool Hurries => _loadingFrames is > 0 and < MaxLoadingFrames;

    /// <summary>Sleeps until the next frame is due.</summary>
    /// <returns>Seconds since the previous frame.</returns>
    public float NextFrame(bool isLoading = false)
    {
        _loadingFrames = isLoading ? _loadingFrames + 1 : 0;
        double elapsed = clock.GetElapsedTime(_last).TotalSeconds;
        double due = Hurries ? LoadingSeconds : hasVSync ? 0 : _frameSeconds - _catchUp;
        if (elapsed < due)
        {
            sleep(due - elapsed);
        }

        long now = clock.GetTimestamp();
        double seconds = clock.GetElapsedTime(_last, now).TotalSeconds;

        // Shorten the frame after a late one, so that the average stays at the limit.
        _catchUp = Math.Clamp(_catchUp + seconds - _frameSeconds, 0, _frameSeconds / 10);
        _last = now;
        if (hasVSync && !Hurries)
        {
            VerifyVSync(seconds);
        }

        return (float)seconds;
    }

    private void VerifyVSync(double seconds)
    {
        _verifiedSeconds += seconds;
        if (++_verifiedFrames == FramesToVerify)
        {
            double rate = refreshRate() is > 0 and var known ? known : DefaultRate;
            _frameSeconds = 1 / rate;
            hasVSync = _verifiedFrames / _verifiedSeconds < rate * 1.25;
            _verifiedFrames = 0;
            _verifiedSeconds = 0;
        }
    }
}
