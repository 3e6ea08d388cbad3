using System.Diagnostics;
using Engine;
using Game.App;
using Game.Tools;

namespace Vask;

/// <summary>Times the program from its launch to the first frame that shows the road. Each start needs a process of its own.</summary>
internal static class StartBenchmark
{
    public const string ChildSection = "first-road";

    private const string ReadyLine = "ready";
    private const int LaterStarts = 3;

    /// <summary>The first start has no <see cref="StartupProfile"/> yet, as after an update.</summary>
    /// <param name="dataFolder">Holds the saved game to start with.</param>
    public static void Measure(string dataFolder, bool isHeadless)
    {
        Console.WriteLine($"first_start_ms: {Launch(dataFolder, isHeadless):0}");
        Console.WriteLine($"start_ms: {Enumerable.Range(0, LaterStarts).Select(_ => Launch(dataFolder, isHeadless)).Order().ElementAt(LaterStarts / 2):0}");
    }

    /// <summary>The part of the launched process. Frames last as long as in a window.</summary>
    public static void RunChild(Host host, SdlDevice? device)
    {
        GameProgram.Start(host);
        if (device == null)
        {
            host.RunUntil(AutoPlayer.IsAtHome);
        }
        else
        {
            device.Run(host, AutoPlayer.IsAtHome);
        }

        Console.WriteLine(ReadyLine);
    }

    private static double Launch(string dataFolder, bool isHeadless)
    {
        var watch = Stopwatch.StartNew();
        ChildProcess.Run(["--bench", "--only", ChildSection, "--data", dataFolder], isHeadless, line =>
        {
            if (line == ReadyLine)
            {
                watch.Stop();
            }
        });
        return watch.Elapsed.TotalMilliseconds;
    }
}
