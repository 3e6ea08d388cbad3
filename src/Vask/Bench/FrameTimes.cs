using System.Diagnostics;
using Engine;

namespace Vask;

/// <summary>The cost of a steady scene, frame by frame, in milliseconds.</summary>
internal sealed class FrameTimes
{
    private const int WarmUpFrames = 180, Frames = 300;

    private readonly double[] _total = new double[Frames];
    private readonly double[] _drawing = new double[Frames];
    private readonly long _bytesPerFrame;
    private readonly int _allocatingFrames;

    /// <param name="afterFrame">Called after each measured frame; must not allocate.</param>
    public FrameTimes(Host host, SdlDevice? device, Action? afterFrame = null)
    {
        for (int i = 0; i < WarmUpFrames; i++)
        {
            host.Step();
        }

        long allocatedBefore = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < Frames; i++)
        {
            double drawingBefore = device?.DrawingSeconds ?? 0;
            long allocated = GC.GetAllocatedBytesForCurrentThread();
            _total[i] = Step(host);
            _allocatingFrames += GC.GetAllocatedBytesForCurrentThread() > allocated ? 1 : 0;
            _drawing[i] = ((device?.DrawingSeconds ?? 0) - drawingBefore) * 1000;
            afterFrame?.Invoke();
        }

        _bytesPerFrame = (GC.GetAllocatedBytesForCurrentThread() - allocatedBefore) / Frames;
    }

    /// <summary>Steps one frame and returns its duration.</summary>
    public static double Step(Host host)
    {
        long start = Stopwatch.GetTimestamp();
        host.Step();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    public void Print(string prefix)
    {
        Console.WriteLine($"{prefix}logic_ms: {Percentile(_total.Zip(_drawing, static (total, drawing) => total - drawing), 50):0.00}");
        Console.WriteLine($"{prefix}frame_ms: {Percentile(_total, 50):0.00}");
        Console.WriteLine($"{prefix}frame_p99_ms: {Percentile(_total, 99):0.00}");
        Console.WriteLine($"{prefix}bytes_per_frame: {_bytesPerFrame}");
        if (_bytesPerFrame > 0)
        {
            Console.WriteLine($"{prefix}allocating_frames: {_allocatingFrames} of {Frames}");
        }
    }

    private static double Percentile(IEnumerable<double> values, int percent) => values.Order().ElementAt((Frames - 1) * percent / 100);
}
