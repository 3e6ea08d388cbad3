/*
 * Offers small static helpers for time, connectivity and pausing, which works through the global
 * time scale.
 */
using Engine;
using Game.Core;

namespace Game.Integration;

public static class Utils
{
    /// <summary>Unix time in milliseconds.</summary>
    public static long Timestamp() => Time.UtcNow.ToUnixTimeMilliseconds();

    public static bool IsConnected() => NetworkReachability.IsReachable;

    public static void PauseGame() => Time.Scale = 0;

    /// <summary>
    /// Sets 1 whatever the scale was before the pause.
    /// </summary>
    public static void ResumeGame() => Time.Scale = 1;
}
