using System.Diagnostics;
using Engine;
using Game.Tools;

namespace Vask;

/// <summary>Measures the worst-case fight, the resting menu, slides between panels, and the first opening of every screen.</summary>
internal sealed class Benchmark(Func<IDevice?, Host> createHost, SdlDevice? device)
{
    private const int WarmUpFrames = 240, Frames = 300, FramesPerSlide = 20;

    private static long PeakMegabytes => Process.GetCurrentProcess().PeakWorkingSet64 >> 20;

    /// <summary>The menu gets a process of its own, or the peak memory would be that of two games.</summary>
    public int Run()
    {
        MeasureFight();
        Console.WriteLine($"peak_mb: {PeakMegabytes}");
        using var menu = Process.Start(Environment.ProcessPath!, [.. Environment.GetCommandLineArgs()[1..], "--only", "menu"]);
        menu.WaitForExit();
        return menu.ExitCode;
    }

    public int RunMenu()
    {
        MeasureMenu();
        Console.WriteLine($"menu_peak_mb: {PeakMegabytes}");
        var (page, milliseconds) = MenuBenchmark.FindSlowestOpening(() => createHost(null));
        Console.WriteLine($"open_ms: {milliseconds:0.0}");
        Console.WriteLine($"open_slowest: {page}");
        return 0;
    }

    private static void Finish(Host host, IEnumerator<Wait> routine)
    {
        var running = host.Run(routine);
        host.RunUntil(() => running.IsDone);
    }

    private static double Percentile(double[] values, int percent) => values.Order().ElementAt((values.Length - 1) * percent / 100);

    private void MeasureFight()
    {
        using var host = createHost(device);
        Finish(host, BenchmarkScene.Start(host));
        double startMs = (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds;
        var fight = Measure(host);
        Console.WriteLine($"logic_ms: {Percentile(fight.Logic, 50):0.00}");
        Console.WriteLine($"draw_ms: {Percentile(fight.Draw, 50):0.00}");
        Console.WriteLine($"frame_ms: {Percentile(fight.Frame, 50):0.00}");
        Console.WriteLine($"frame_p99_ms: {Percentile(fight.Frame, 99):0.00}");
        Console.WriteLine($"bytes_per_frame: {fight.BytesPerFrame}");
        Console.WriteLine($"start_ms: {startMs:0}");
    }

    private void MeasureMenu()
    {
        using var host = createHost(device);
        Finish(host, MenuBenchmark.Start());
        var resting = Measure(host);
        Console.WriteLine($"menu_logic_ms: {Percentile(resting.Logic, 50):0.00}");
        Console.WriteLine($"menu_bytes_per_frame: {resting.BytesPerFrame}");

        // The warm-up visits every panel, so that building them counts as opening, not as sliding.
        host.Run(MenuBenchmark.KeepSliding(FramesPerSlide));
        var sliding = Measure(host);
        Console.WriteLine($"slide_ms: {Percentile(sliding.Frame, 50):0.00}");
        Console.WriteLine($"slide_p99_ms: {Percentile(sliding.Frame, 99):0.00}");
    }

    /// <summary>Times are in milliseconds, one per frame.</summary>
    private (double[] Frame, double[] Logic, double[] Draw, long BytesPerFrame) Measure(Host host)
    {
        for (int i = 0; i < WarmUpFrames; i++)
        {
            host.Step();
        }

        double[] frame = new double[Frames], logic = new double[Frames], draw = new double[Frames];
        long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Frames; i++)
        {
            double drawingBefore = device?.DrawingSeconds ?? 0;
            long frameStart = Stopwatch.GetTimestamp();
            host.Step();
            frame[i] = Stopwatch.GetElapsedTime(frameStart).TotalMilliseconds;
            draw[i] = ((device?.DrawingSeconds ?? 0) - drawingBefore) * 1000;
            logic[i] = frame[i] - draw[i];
        }

        return (frame, logic, draw, (GC.GetAllocatedBytesForCurrentThread() - allocatedBefore) / Frames);
    }
}
