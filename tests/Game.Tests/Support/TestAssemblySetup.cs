using System.Runtime.CompilerServices;
using Game.Debugging.Screens;
using Xunit.Sdk;
using Xunit.v3;

[assembly: Parallelization(Mode = ParallelMode.All)]

namespace Game.Tests;

internal static class TestAssemblySetup
{
    /// <summary>The console stays behind its remote switch, as in a release build.</summary>
    [ModuleInitializer]
    internal static void HideDebugConsole() => DebuggerController.IsAlwaysEnabled = false;
}
