using System.Diagnostics;
using Engine;
using Game;

namespace Vask;

/// <summary>Measures a full fight, frame by frame, as a player gets it.</summary>
internal sealed class Bench(Host host, SdlDevice? device)
{
    private const int WarmUpFrames = 240, Frames = 300;

    public int Run()
    {
        var loading = host.Run(FullFight.Start(host));
        host.RunUntil(() => loading.IsDone);
        double start = (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds;

        var frame = new double[Frames];
        var draw = new double[Frames];
        long allocated = 0;
        for (int i = -WarmUpFrames; i < Frames; i++)
        {
            if (i == 0)
            {
                allocated = GC.GetAllocatedBytesForCurrentThread();
            }

            double drawn = device?.DrawingSeconds ?? 0;
            long from = Stopwatch.GetTimestamp();
            host.Step();
            if (i >= 0)
            {
                frame[i] = Stopwatch.GetElapsedTime(from).TotalMilliseconds;
                draw[i] = ((device?.DrawingSeconds ?? 0) - drawn) * 1000;
            }
        }

        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        var logic = frame.Zip(draw, (whole, part) => whole - part).ToArray();
        Console.WriteLine($"logic_ms: {Middle(logic):0.00}");
        Console.WriteLine($"draw_ms: {Middle(draw):0.00}");
        Console.WriteLine($"frame_ms: {Middle(frame):0.00}");
        Console.WriteLine($"bytes_per_frame: {allocated / Frames}");
        Console.WriteLine($"start_ms: {start:0}");
        Console.WriteLine($"peak_mb: {Process.GetCurrentProcess().PeakWorkingSet64 >> 20}");
        return 0;
    }

    private static double Middle(double[] values)
    {
        Array.Sort(values);
        return values[values.Length / 2];
    }
}
