using System.Diagnostics;
using Engine;
using Game.Tools;

namespace Vask;

/// <summary>Measures frame times and allocations in the worst-case fight.</summary>
internal sealed class Benchmark(Host host, SdlDevice? device)
{
    private const int WarmUpFrames = 240, Frames = 300;

    public int Run()
    {
        var loading = host.Run(BenchmarkScene.Start(host));
        host.RunUntil(() => loading.IsDone);
        double startMs = (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds;

        var frame = new double[Frames];
        var draw = new double[Frames];
        long allocated = 0;
        for (int i = -WarmUpFrames; i < Frames; i++)
        {
            if (i == 0)
            {
                allocated = GC.GetAllocatedBytesForCurrentThread();
            }

            double drawingBefore = device?.DrawingSeconds ?? 0;
            long frameStart = Stopwatch.GetTimestamp();
            host.Step();
            if (i >= 0)
            {
                frame[i] = Stopwatch.GetElapsedTime(frameStart).TotalMilliseconds;
                draw[i] = ((device?.DrawingSeconds ?? 0) - drawingBefore) * 1000;
            }
        }

        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        var logic = frame.Zip(draw, (total, drawing) => total - drawing).ToArray();
        Console.WriteLine($"logic_ms: {Median(logic):0.00}");
        Console.WriteLine($"draw_ms: {Median(draw):0.00}");
        Console.WriteLine($"frame_ms: {Median(frame):0.00}");
        Console.WriteLine($"bytes_per_frame: {allocated / Frames}");
        Console.WriteLine($"start_ms: {startMs:0}");
        Console.WriteLine($"peak_mb: {Process.GetCurrentProcess().PeakWorkingSet64 >> 20}");
        return 0;
    }

    private static double Median(double[] values)
    {
        Array.Sort(values);
        return values[values.Length / 2];
    }
}
