using System.Runtime.CompilerServices;
using Game.App;
using Game.Core;
using Game.Data;
using Game.Debugging;
using Xunit.Sdk;
using Xunit.v3;

// The game's singletons are static, so only one game can run per process.
[assembly: Parallelization(Mode = ParallelMode.None)]

namespace Game.Tests;

internal static class TestAssemblySetup
{
    /// <summary>Tests assert on log lines, which release builds would not write. The console stays behind its remote switch.</summary>
    [ModuleInitializer]
    internal static void EnableDebugLogging()
    {
        DataManager.RootType = typeof(VaskDB);
        VaskLogger.IsDebugBuild = true;
        DebuggerController.IsAlwaysEnabled = false;
    }
}
