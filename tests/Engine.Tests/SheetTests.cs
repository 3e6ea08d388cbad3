using System.Numerics;

namespace Engine.Tests;

public sealed class SheetTests : IDisposable
{
    private readonly RecordingDevice device = new();
    private readonly Host host;
    private readonly Canvas canvas;

    public SheetTests()
    {
        host = new Host(new HostOptions { Device = device });
        canvas = Scenes.Add(new Canvas());
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void NestedClipsIntersectAndEqualClipsShareACommand()
    {
        Image MakeImage() => new() { Size = new(500, 500) };

        canvas.Add(MakeImage());
        canvas.Add(MakeImage());
        var outer = canvas.Add(new Element { Pin = Pin.BottomLeft, Size = new(100, 100), Clips = true });
        var inner = outer.Add(new Element { Pin = Pin.BottomLeft, Position = new(60, 20), Size = new(100, 50), Clips = true, Children = [MakeImage(), MakeImage()] });
        inner.Add(new Image { Size = new(5, 5), IgnoresClip = true });
        host.Step();
        Assert.Equal([Area.Everything, new Area(60, 20, 40, 50), Area.Everything], device.Commands.Select(command => command.Clip));
        Assert.Equal([8, 8, 4], device.Commands.Select(command => command.Count));

        outer.Position = new(10, 0); // causes no rebuild, but the clip rectangles must still move
        host.Step();
        Assert.Equal(new Area(70, 20, 40, 50), device.Commands[1].Clip);
    }

    [Fact]
    public void AlphaMultipliesIntoChildrenAndZeroAlphaDrawsNothing()
    {
        var child = new Image { Size = new(10, 10), Color = new(1, 0, 0, 0.5f) };
        var parent = canvas.Add(new Element { Alpha = 0.5f, Children = [child] });
        host.Step();
        Assert.Equal(new Color(1, 0, 0, 0.25f).Packed, device.Rectangles[0].Item1.Color);
        parent.Alpha = 0;
        host.Step();
        Assert.Empty(device.Rectangles);
    }

    /// <summary>Incremental updates must give the same quads as a full rebuild.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void RandomChangesDrawTheSameAsAFullRebuild(int seed)
    {
        var rng = new Dice(seed);
        var elements = new List<Element> { canvas };
        for (int i = 0; i < 40; i++)
        {
            elements.Add(elements[rng.Below(elements.Count)].Add(i % 3 == 0 ? new Element { Size = new(50, 50) } : new Image { Size = new(20 + i, 30) }));
        }

        for (int round = 0; round < 400; round++)
        {
            for (int i = rng.Below(4); i >= 0; i--)
            {
                Change(elements[1 + rng.Below(40)], elements[rng.Below(41)], rng);
            }

            host.Step();
            var drawn = device.Rectangles.ToArray();
            canvas.MarkStructure();
            host.Step();
            Assert.Equal(device.Rectangles, drawn);
        }
    }

    [Fact]
    public void AnimatingOneElementDoesNotAllocate()
    {
        for (int i = 0; i < 300; i++)
        {
            canvas.Add(new Element { Layout = new Row(), Children = [new Button { Size = new(10, 10) }] });
        }

        var spinning = canvas.Add(new Image { Size = new(10, 10) });
        device.Keeps = false;
        long before = 0;
        for (int i = -20; i < 60; i++)
        {
            before = i == 0 ? GC.GetAllocatedBytesForCurrentThread() : before;
            spinning.LocalAngles = new(0, 0, i);
            spinning.Color = new(i / 60f, 0, 0);
            host.Step();
        }

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private static void Change(Element element, Element other, Dice rng)
    {
        switch (rng.Below(11))
        {
            case 0: element.Position = new(rng.Below(100), rng.Below(100)); break;
            case 1: element.Size = new(rng.Below(100), 20); break;
            case 2: element.Alpha = rng.Below(3) / 2f; break;
            case 3: element.Active = !element.Active; break;
            case 4: element.Visible = !element.Visible; break;
            case 5: element.Clips = !element.Clips; break;
            case 6: element.SiblingIndex = rng.Below(5); break;
            case 7: element.LocalAngles = new(0, 0, rng.Below(360)); break;
            case 8: element.Pin = rng.Below(2) == 0 ? Pin.Fill : Pin.TopLeft; break;
            case 9 when element is Image image: image.Color = new(rng.Unit(), 0, 0, rng.Below(2)); break;
            case 10:
                for (SceneObject? ancestor = other; ancestor != element; ancestor = ancestor.Parent)
                {
                    if (ancestor == null)
                    {
                        element.SetParent(other, keepWorldPlace: false);
                        break;
                    }
                }

                break;
        }
    }
}
