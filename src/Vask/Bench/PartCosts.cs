using System.Numerics;
using Engine;
using Game.Tools;

namespace Vask;

/// <summary>Draws one frame of the fight again and again, each time without another part of it, whose cost is the time saved.</summary>
internal sealed class PartCosts(SdlDevice device) : SilentDevice
{
    private const int Rounds = 9, FramesPerRound = 12;

    private static readonly FightPart?[] _variants = [null, .. Enum.GetValues<FightPart>()];

    public override Vector2 WindowSize => device.WindowSize;

    public override float Dpi => device.Dpi;

    /// <summary>Prints the figures of the host's next frame. The host must draw to this device.</summary>
    public bool PrintsNextFrame { get; set; }

    public override void Draw(Frame frame)
    {
        if (PrintsNextFrame)
        {
            PrintsNextFrame = false;
            Print(frame, new FightParts());
        }
        else
        {
            device.Draw(frame);
        }
    }

    private void Print(Frame frame, FightParts parts)
    {
        var frames = _variants.Select(part => Without(part, frame, parts)).ToList();
        var costs = _variants.Select(static _ => new List<Cost>()).ToList();
        for (int i = 0; i < Rounds * frames.Count; i++)
        {
            costs[i % frames.Count].Add(Measure(frames[i % frames.Count]));
        }

        var all = Cost.MedianOf(costs[0]);
        Print("frame", all, Size.Of(frames[0]));
        for (int i = 1; i < frames.Count; i++)
        {
            Print(_variants[i]!.Value.ToString().ToLowerInvariant(), all - Cost.MedianOf(costs[i]), Size.Of(frames[0]) - Size.Of(frames[i]));
        }
    }

    private static void Print(string name, Cost cost, Size size) =>
        Console.WriteLine($"fight_{name}: triangles={size.Triangles} draw_calls={size.DrawCalls} ms={cost.Milliseconds:0.00} ms_of_all_cores={cost.CpuMilliseconds:0.00}");

    private Cost Measure(Frame frame)
    {
        device.Draw(frame); // waits for the last frame of the previous round
        double seconds = device.DrawingSeconds;
        var cpuTime = Environment.CpuUsage.TotalTime;
        for (int i = 0; i < FramesPerRound; i++)
        {
            device.Draw(frame);
        }

        return new((device.DrawingSeconds - seconds) * 1000 / FramesPerRound, (Environment.CpuUsage.TotalTime - cpuTime).TotalMilliseconds / FramesPerRound);
    }

    private static Frame Without(FightPart? part, Frame source, FightParts parts)
    {
        var frame = new Frame { GameViewport = source.GameViewport, BackdropColor = source.BackdropColor };
        source.Instances.Items.CopyTo(frame.Instances.Add(source.Instances.Count));
        source.Poses.Items.CopyTo(frame.Poses.Add(source.Poses.Count));
        source.Views.Items.CopyTo(frame.Views.Add(source.Views.Count));
        for (int i = 0; i < frame.Views.Count && part == FightPart.Sky; i++)
        {
            frame.Views[i].SkyTop = frame.Views[i].SkyBottom;
        }

        var view = default(RenderView);
        foreach (ref readonly var command in source.Commands.Items)
        {
            bool isView = command.Kind == DrawCommandKind.SetView;
            view = isView ? source.Views[command.First] : view;
            if (isView || parts.Find(command, view) != part)
            {
                frame.Commands.Add() = command;
            }
        }

        return frame;
    }

    /// <param name="Milliseconds">From one frame to the next.</param>
    /// <param name="CpuMilliseconds">The work of all threads, which decides on a computer with few cores.</param>
    private readonly record struct Cost(double Milliseconds, double CpuMilliseconds)
    {
        public static Cost operator -(Cost a, Cost b) => new(a.Milliseconds - b.Milliseconds, a.CpuMilliseconds - b.CpuMilliseconds);

        public static Cost MedianOf(List<Cost> costs) =>
            new(costs.Select(static cost => cost.Milliseconds).Order().ElementAt(Rounds / 2), costs.Select(static cost => cost.CpuMilliseconds).Order().ElementAt(Rounds / 2));
    }

    private readonly record struct Size(int Triangles, int DrawCalls)
    {
        public static Size operator -(Size a, Size b) => new(a.Triangles - b.Triangles, a.DrawCalls - b.DrawCalls);

        public static Size Of(Frame frame)
        {
            var size = default(Size);
            foreach (ref readonly var command in frame.Commands.Items)
            {
                if (command.Kind != DrawCommandKind.SetView && command.Count > 0)
                {
                    size = new(size.Triangles + (command.Model == null ? command.Count / 2 : command.Model.Indices.Length / 3 * command.Count), size.DrawCalls + 1);
                }
            }

            return size;
        }
    }
}
