using Engine;
using Game.Core;

namespace Game.Extras;

/// <summary>More of <see cref="TimeUtils"/>.</summary>
public static class TimeExtras
{
    extension(TimeUtils)
    {
        /// <summary>Unix time in seconds.</summary>
        public static int Timestamp() => (int)Time.UtcNow.ToUnixTimeSeconds();
    }
}
