/*
 * Measures the managed memory allocated while the UI runs frames on a host with a NullDevice, and
 * fails on a single byte. Both tests build a canvas and hand AllocatedBytes an action to run
 * before each frame, one doing nothing and the other scrolling a list. Its loop warms up first, so
 * the cost of first use is not counted.
 */
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Tests.Ui;

/// <summary>Screens run every frame, so they must not allocate.</summary>
public sealed class ScreenCostTests : IDisposable
{
    private readonly Host _host = new(new HostOptions { Device = new NullDevice() });

    public void Dispose() => _host.Dispose();

    [Fact]
    public void AnIdleScreenDoesNotAllocate()
    {
        var page = Scenes.Add(new Canvas()).Add(new Kit.Page("REST"));
        for (int i = 0; i < 40; i++)
        {
            // Eight to a row: i = 10 gives column 2 and row 1, so x = 260 and y = 300.
            page.Add(new Kit.RewardView(UIColor.Blue, "cat", $"{i}").At(i % 8 * 130, i / 8 * 300, 204, 204));
        }

        Assert.Equal(0, AllocatedBytes(frames: 100, static _ => { }));
    }

    [Fact]
    public void ScrollingAThousandCellsDoesNotAllocate()
    {
        var template = new Template<Kit.ProgressBar>(static () => new Kit.ProgressBar(UIColor.Blue));
        var list = Scenes.Add(new Canvas()).Add(new ListView
        {
            Size = new(600, 1000),
            Count = static () => 1000,
            SizeOf = static _ => 80,
            CellAt = (view, index) =>
            {
                var bar = view.Cell(template);
                bar.TextLabel.Write($"{index}/1000");
                bar.Progress = index / 1000f;
                return bar;
            },
        });
        list.Reload();
        Assert.Equal(0, AllocatedBytes(frames: 200, frame => list.ScrollPosition = new(0, frame / 200f)));
        // The list is 1000 high and shows 12.5 cells of 80, so at least 13 are needed; the upper
        // limit shows that cells are reused.
        Assert.InRange(template.Pool.CreatedCount + list.Content.Children.Count, 13, 16);
    }

    /// <summary>Bytes allocated over the given frames, after a warm-up of the same length.</summary>
    private long AllocatedBytes(int frames, Action<int> act)
    {
        long before = 0;
        // With 100 frames the loop runs from -100 to 99, and the counter is read at 0, before that
        // frame's action.
        for (int frame = -frames; frame < frames; frame++)
        {
            before = frame == 0 ? GC.GetAllocatedBytesForCurrentThread() : before;
            act(Math.Abs(frame));
            _host.Step();
        }

        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
