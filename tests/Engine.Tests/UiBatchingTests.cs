using System.Numerics;

namespace Engine.Tests;

public sealed class UiBatchingTests : IDisposable
{
    private readonly RecordingDevice _device = new();
    private readonly Host _host;
    private readonly Canvas _canvas;

    public UiBatchingTests()
    {
        _host = new Host(new HostOptions { Device = _device });
        _canvas = Scenes.Add(new Canvas());
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void NestedClipsIntersectAndEqualClipsShareACommand()
    {
        Image MakeImage() => new() { Size = new(500, 500) };

        _canvas.Add(MakeImage());
        _canvas.Add(MakeImage());
        var outer = _canvas.Add(new Element { Anchor = Anchor.BottomLeft, Size = new(100, 100), ClipsChildren = true });
        var inner = outer.Add(new Element { Anchor = Anchor.BottomLeft, Position = new(60, 20), Size = new(100, 50), ClipsChildren = true, Children = [MakeImage(), MakeImage()] });
        inner.Add(new Image { Size = new(5, 5), IgnoresClip = true });
        _host.Step();
        Assert.Equal([Rect.Infinite, new Rect(60, 20, 40, 50), Rect.Infinite], _device.Commands.Select(command => command.ClipRect));
        Assert.Equal([8, 8, 4], _device.Commands.Select(command => command.Count));

        outer.Position = new(10, 0); // causes no rebuild, but the clip rectangles must still move
        _host.Step();
        Assert.Equal(new Rect(70, 20, 40, 50), _device.Commands[1].ClipRect);
    }

    [Fact]
    public void AlphaMultipliesIntoChildrenAndZeroAlphaDrawsNothing()
    {
        var child = new Image { Size = new(10, 10), Color = new(1, 0, 0, 0.5f) };
        var parent = _canvas.Add(new Element { Alpha = 0.5f, Children = [child] });
        _host.Step();
        Assert.Equal(new Color(1, 0, 0, 0.25f).Packed, _device.Quads[0].Item1.Color);
        parent.Alpha = 0;
        _host.Step();
        Assert.Empty(_device.Quads);
    }

    [Theory]
    [InlineData(1, 96, 116)]
    [InlineData(0.3125f, 80, 108)]
    [InlineData(0.2f, null, null)]
    public void SpriteWithoutItsTransparentEdgesStaysInPlace(float fill, int? right, int? sourceRight)
    {
        var sprite = new Sprite("", Sprite.White.Texture, new Rect(100, 200, 16, 8), Trimmed: new(32, 4, 80, 20));
        _canvas.Add(new Image { Anchor = Anchor.BottomLeft, Sprite = sprite, Size = 2 * sprite.Size, Fill = fill });
        _host.Step();
        var corners = _device.Quads.Select(static quad => (quad.Item1.Position.AsVector2(), quad.Item1.TexCoord, quad.Item3.Position.AsVector2(), quad.Item3.TexCoord));
        Assert.Equal(right == null ? [] : [(new(64, 40), new(100, 208), new(right.Value, 56), new(sourceRight!.Value, 200))], corners);
    }

    /// <summary>Incremental updates must give the same quads as a full rebuild.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void RandomChangesDrawTheSameAsAFullRebuild(int seed)
    {
        var rng = new Rng(seed);
        var elements = new List<Element> { _canvas };
        for (int i = 0; i < 40; i++)
        {
            elements.Add(elements[rng.NextInt(elements.Count)].Add(i % 3 == 0 ? new Element { Size = new(50, 50) } : new Image { Size = new(20 + i, 30) }));
        }

        for (int round = 0; round < 400; round++)
        {
            for (int i = rng.NextInt(4); i >= 0; i--)
            {
                Change(elements[1 + rng.NextInt(40)], elements[rng.NextInt(41)], rng);
            }

            _host.Step();
            var drawn = _device.Quads.ToArray();
            _canvas.InvalidateCanvas();
            _host.Step();
            Assert.Equal(_device.Quads, drawn);
        }
    }

    [Fact]
    public void AnimatingOneElementDoesNotAllocate()
    {
        for (int i = 0; i < 300; i++)
        {
            _canvas.Add(new Element { Layout = new Row(), Children = [new Button { Size = new(10, 10) }] });
        }

        var spinning = _canvas.Add(new Image { Size = new(10, 10) });
        _device.IsRecording = false;
        long before = 0;
        for (int i = -20; i < 60; i++)
        {
            before = i == 0 ? GC.GetAllocatedBytesForCurrentThread() : before;
            spinning.LocalAngles = new(0, 0, i);
            spinning.Color = new(i / 60f, 0, 0);
            _host.Step();
        }

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private static void Change(Element element, Element other, Rng rng)
    {
        switch (rng.NextInt(11))
        {
            case 0: element.Position = new(rng.NextInt(100), rng.NextInt(100)); break;
            case 1: element.Size = new(rng.NextInt(100), 20); break;
            case 2: element.Alpha = rng.NextInt(3) / 2f; break;
            case 3: element.Active = !element.Active; break;
            case 4: element.Visible = !element.Visible; break;
            case 5: element.ClipsChildren = !element.ClipsChildren; break;
            case 6: element.SiblingIndex = rng.NextInt(5); break;
            case 7: element.LocalAngles = new(0, 0, rng.NextInt(360)); break;
            case 8: element.Anchor = rng.NextInt(2) == 0 ? Anchor.Fill : Anchor.TopLeft; break;
            case 9 when element is Image image: image.Color = new(rng.NextFloat(), 0, 0, rng.NextInt(2)); break;
            case 10:
                for (SceneObject? ancestor = other; ancestor != element; ancestor = ancestor.Parent)
                {
                    if (ancestor == null)
                    {
                        element.SetParent(other, keepWorldTransform: false);
                        break;
                    }
                }

                break;
        }
    }
}
