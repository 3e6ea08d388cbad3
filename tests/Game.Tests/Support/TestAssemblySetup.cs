using System.Runtime.CompilerServices;
using Game.App;
using Game.Debugging.Screens;
using Xunit.Sdk;
using Xunit.v3;

[assembly: Parallelization(Mode = ParallelMode.All)]

namespace Game.Tests;

internal static class TestAssemblySetup
{
    [ModuleInitializer]
    internal static void SetUp()
    {
        GameProgram.Register();
        DebuggerController.IsAlwaysEnabled = false; // the console stays behind its remote switch, as in a release build
    }
}
