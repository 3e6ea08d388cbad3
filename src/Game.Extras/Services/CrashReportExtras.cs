using System.Globalization;
using Game.Integration;

namespace Game.Extras;

/// <summary>More events of <see cref="CrashReportLogger"/>.</summary>
public static class CrashReportExtras
{
    private static ICrashReporter Reporter => CrashReportIntegrationManager.Instance.Reporter;

    extension(CrashReportLogger)
    {
        public static void RwCompleted(string source) => Reporter.LogEvent("rw_completed", ("source", source));

        public static void SendWatchRewardedEvent() => Reporter.LogEvent("watch_rewarded");

        /// <summary>Sends a test event to verify delivery.</summary>
        public static void Test(int testVal1, int testVal2) =>
            Reporter.LogEvent("test", ("test_parameter_1", (long)testVal1), ("test_parameter_2", (long)testVal2));

        public static void SetLevelKey(int level) => Reporter.SetCustomKey("level", level.ToString(CultureInfo.InvariantCulture));
    }
}
