using System.Numerics;
using Engine;

namespace Engine.Tests;

public sealed class ElementTests : IDisposable
{
    private readonly Host host = new(new HostOptions());
    private readonly Canvas canvas;

    public ElementTests() => canvas = Scenes.Add(new Canvas());

    public void Dispose() => host.Dispose();

    public static TheoryData<string, Pin, Vector2, Vector2, Area> Rectangles() => new()
    {
        { "centre", Pin.Center, new(0, 0), new(100, 50), new(490, 935, 100, 50) },
        { "top left", Pin.TopLeft, new(30, -70), new(130, 130), new(30, 1720, 130, 130) },
        { "bottom", Pin.Bottom, new(0, 40), new(460, 150), new(310, 40, 460, 150) },
        { "fill with margins", Pin.Fill, new(0, 10), new(-40, -100), new(20, 60, 1040, 1820) },
        { "wide at the top", Pin.FillTop, new(0, -60), new(0, 110), new(0, 1750, 1080, 110) },
        { "beyond the parent", new(new(-1, 0), new(2, 1), new(0, 0)), new(5, 0), new(0, 0), new(-1075, 0, 3240, 1920) },
    };

    [Theory]
    [MemberData(nameof(Rectangles))]
    public void StandsWhereItsAnchorsSay(string name, Pin pin, Vector2 position, Vector2 size, Area expected)
    {
        var element = canvas.Add(new Element { Name = name, Pin = pin, Position = position, Size = size });
        Assert.Equal(expected.Size, element.ActualSize);
        Assert.Equal(expected, Area.Between(element.Corner(0), element.Corner(2)));
    }
}
