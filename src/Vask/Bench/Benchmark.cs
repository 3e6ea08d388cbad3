using System.Diagnostics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Tools;

namespace Vask;

/// <summary>Prints the figures that have a budget, one <c>name: value</c> line each. Every scene gets a new host.</summary>
/// <param name="createHost">Takes the device and the store; null is a store in memory.</param>
internal sealed class Benchmark(Func<IDevice?, IStore?, Host> createHost, SdlDevice? device)
{
    private const float MaxSecondsPerPage = 8, SecondsAfterReady = 0.3f;
    private const int SlowestPagesShown = 5, SparseInterval = 30;

    /// <summary>For scenes whose drawing is not timed. It draws just often enough for their meshes and textures to take up memory.</summary>
    private readonly ScreenshotDevice? _sparseDevice = device == null ? null : new(device) { DrawInterval = SparseInterval };

    private bool _hasRunAGame;

    /// <summary>Whatever happens once is measured first, while its code is not yet compiled.</summary>
    private IEnumerable<(string Name, Action Measure)> Sections =>
    [
        ("modes", MeasureModeChanges),
        .. BenchmarkPages.Bursts.Select(burst => (burst.Page.Name, (Action)(() => MeasureBurst(burst.Page, burst.Act)))),
        ("open", MeasureOpenings),
        ("fight", MeasureFight),
        .. BenchmarkPages.SteadyScenes.Select(page => (page.Name, (Action)(() => MeasureSteadyScene(page)))),
        ("start", MeasureMemoryAndStart),
    ];

    /// <param name="only">Section names with commas between them; null for all.</param>
    public void Run(string? only)
    {
        string[] names = [.. Sections.Select(static section => section.Name)];
        string[] selected = only?.Split(',') ?? names;
        if (selected.Except(names).Any())
        {
            throw new UserFacingException($"The benchmark's sections are {string.Join(", ", names)}.");
        }

        foreach (var section in Sections.Where(section => selected.Contains(section.Name)))
        {
            section.Measure();
        }
    }

    private static void Finish(Host host, IEnumerator<Wait> routine)
    {
        var running = host.Run(routine);
        host.RunUntil(() => running.IsDone, timeout: 600);
        if (running.Error is { } error)
        {
            throw new InvalidOperationException("A benchmark scene failed.", error);
        }
    }

    /// <summary>Frames behind the loading screen don't count.</summary>
    private static double FindLongestFrame(Host host, IEnumerator<Wait> steps, float maxSeconds)
    {
        var running = host.Run(StartNextFrame(steps));
        double longest = 0;
        for (double deadline = Time.Real + maxSeconds; !running.IsDone && Time.Real < deadline;)
        {
            double milliseconds = FrameTimes.Step(host);
            longest = LoadingPanel.Instance.IsShown ? longest : Math.Max(longest, milliseconds);
        }

        return longest;
    }

    private static IEnumerator<Wait> StartNextFrame(IEnumerator<Wait> steps)
    {
        yield return Wait.Frame;
        yield return Wait.For(steps);
    }

    private static IEnumerator<Wait> Open(GalleryPage page)
    {
        page.Open?.Invoke();
        if (page.Script != null)
        {
            yield return Wait.For(page.Script());
        }

        yield return Wait.Until(page.Ready);
        yield return Wait.Seconds(SecondsAfterReady);
    }

    private Host CreateHost(IDevice? hostDevice, IStore? store = null)
    {
        // No scene is charged for the garbage of the one before. GPU resources are released by finalizers.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        _hasRunAGame = true;
        return createHost(hostDevice, store);
    }

    private Host Show(GalleryPage page, IDevice? hostDevice)
    {
        var host = CreateHost(hostDevice);
        Finish(host, GalleryRunner.Open(page));
        return host;
    }

    private void MeasureModeChanges()
    {
        using var host = Show(BenchmarkPages.Home, device);
        Finish(host, BenchmarkScene.EquipCompanions());
        double slowest = 0;
        foreach (var change in BenchmarkPages.Modes.SelectMany(static mode => new[] { BenchmarkPages.EnterMode(mode.Enter), BenchmarkPages.ReturnHome() }))
        {
            var watch = Stopwatch.StartNew();
            Finish(host, change);
            slowest = Math.Max(slowest, watch.Elapsed.TotalMilliseconds);
            host.Run(0.5f);
        }

        Console.WriteLine($"mode_change_ms: {slowest:0}");
    }

    private void MeasureBurst(GalleryPage page, Func<IEnumerator<Wait>> act)
    {
        using var host = Show(page, _sparseDevice);
        Console.WriteLine($"{page.Name}_ms: {WithDrawInterval(0, () => FindLongestFrame(host, act(), maxSeconds: 60)):0.0}");
    }

    private void MeasureOpenings()
    {
        var output = Console.Out;
        var sink = Log.Sink;
        Console.SetOut(TextWriter.Null); // the debug pages switch verbose logging on
        Log.Sink = static _ => { };
        var slowest = GalleryCatalog.All()
            .Where(static page => page is { Standalone: null, ExpectedError: null })
            .Select(page => (page.Name, Milliseconds: WithDrawInterval(0, () => MeasureOpening(page))))
            .OrderByDescending(static result => result.Milliseconds).Take(SlowestPagesShown).ToList();
        Console.SetOut(output);
        Log.Sink = sink;
        Console.WriteLine($"open_ms: {slowest[0].Milliseconds:0.0}");
        Console.WriteLine($"open_slowest: {string.Join(", ", slowest.Select(static result => $"{result.Name} {result.Milliseconds:0}"))}");
    }

    private double MeasureOpening(GalleryPage page)
    {
        using var host = Show(page with { Open = null, Script = null }, _sparseDevice);
        double milliseconds = FindLongestFrame(host, Open(page), MaxSecondsPerPage);
        VaskLogger.IsEnabled = false; // a debug page may have left it on
        return milliseconds;
    }

    /// <param name="interval">With 0, frames are still built, but not drawn.</param>
    private T WithDrawInterval<T>(int interval, Func<T> measure)
    {
        _sparseDevice?.DrawInterval = interval;
        var result = measure();
        _sparseDevice?.DrawInterval = SparseInterval;
        return result;
    }

    private void MeasureFight()
    {
        var parts = device == null ? null : new PartCosts(device);
        using var host = Show(BenchmarkPages.Fight, parts);
        host.Run(10); // the runtime takes seconds to optimise the code of a fight, unless other sections ran before
        var census = new FightCensus();
        new FrameTimes(host, device, census.CountBullets).Print("");
        Console.WriteLine($"fight: {census}");
        census.RequireFullFight();
        if (parts != null)
        {
            parts.PrintsNextFrame = true;
            host.Step();
        }
    }

    private void MeasureSteadyScene(GalleryPage page)
    {
        using var host = Show(page, _sparseDevice);
        WithDrawInterval(1, () => new FrameTimes(host, device)).Print(page.Name + "_");
        if (Game.Modes.ChallengeRun.Current is { HasEnded: true })
        {
            throw new InvalidOperationException($"The {page.Name} level ended during its measurement.");
        }
    }

    /// <summary>The tour leaves the late saved game that the starts load.</summary>
    private void MeasureMemoryAndStart()
    {
        if (_hasRunAGame)
        {
            // A player's process never holds more than one game.
            ChildProcess.Run(["--bench", "--only", "start"], isHeadless: device == null, Console.WriteLine);
            return;
        }

        var folder = Directory.CreateTempSubdirectory("vask-bench-");
        try
        {
            using (var host = CreateHost(_sparseDevice, new FileStore(folder.FullName)))
            {
                Finish(host, BenchmarkTour.Play());
                DataManager.Instance.Save();
            }

            Console.WriteLine($"peak_mb: {Process.GetCurrentProcess().PeakWorkingSet64 >> 20}");
            StartBenchmark.Measure(folder.FullName, isHeadless: device == null);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }
}
