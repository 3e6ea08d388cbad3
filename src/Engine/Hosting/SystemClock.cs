using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The computer's clock. Unlike those of <see cref="TimeProvider.System"/>, its timestamps also count the time for which the computer sleeps.</summary>
public sealed partial class SystemClock : TimeProvider
{
    private const long NanosecondsPerSecond = 1_000_000_000;

    /// <summary>CLOCK_BOOTTIME on Linux, CLOCK_MONOTONIC on macOS. The default timestamps of Windows already include sleep.</summary>
    private static readonly int? _clockId = OperatingSystem.IsLinux() ? 7 : OperatingSystem.IsMacOS() ? 6 : null;

    public override long TimestampFrequency => _clockId == null ? base.TimestampFrequency : NanosecondsPerSecond;

    public override long GetTimestamp()
    {
        if (_clockId is not { } clock)
        {
            return base.GetTimestamp();
        }

        _ = GetTime(clock, out var time);
        return time.Seconds * NanosecondsPerSecond + time.Nanoseconds;
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int GetTime(int clock, out TimeSpec time);

    [StructLayout(LayoutKind.Sequential)]
    private readonly struct TimeSpec
    {
        public readonly nint Seconds;
        public readonly nint Nanoseconds;
    }
}
