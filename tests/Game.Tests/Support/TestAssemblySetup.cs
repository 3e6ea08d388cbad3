using System.Net;
using System.Runtime.CompilerServices;
using Game.App;
using Game.Debugging.Screens;
using Xunit.Sdk;
using Xunit.v3;

[assembly: Parallelization(Mode = ParallelMode.All)]

namespace Game.Tests;

internal static class TestAssemblySetup
{
    private const int SpareThreads = 32;

    [ModuleInitializer]
    internal static void SetUp()
    {
        GameProgram.Register();
        DebuggerController.IsAlwaysEnabled = false; // the console stays behind its remote switch, as in a release build

        // Tests block the pool's threads. Without spare ones, a web answer waits up to a second for a new thread.
        ThreadPool.GetMinThreads(out int workers, out int ports);
        ThreadPool.SetMinThreads(workers + SpareThreads, ports);
        HttpClient.DefaultProxy = new WebProxy(); // none, even if the environment names one: the servers are local
    }
}
