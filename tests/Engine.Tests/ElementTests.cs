/*
 * Tests where elements end up on the canvas: anchors, offsets, window shape, scale and rotation,
 * lifting out of a layout, and pooling. Most tests add an element to the shared canvas and compare
 * its corners, read through AreaOf, with a rectangle worked out by hand. The default canvas is
 * 1080 by 1920 with y pointing up, and the expected numbers rest on that.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class ElementTests : IDisposable
{
    private readonly Host _host = new(new HostOptions());
    private readonly Canvas _canvas;

    /// <summary>
    /// Field initialisers run before the constructor body, so the host exists by the time the
    /// canvas is added to the scene.
    /// </summary>
    public ElementTests() => _canvas = Scenes.Add(new Canvas());

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Position moves the pivot from its anchor, and Size adds to the anchored span. For the fill
    /// row the width is 1080 - 40 = 1040 and the left edge 40 / 2 = 20; the height is 1920 - 100 =
    /// 1820 and the bottom edge 50 + 10 = 60. The last row spans three parent widths from -1080,
    /// moved by 5.
    /// </summary>
    public static TheoryData<string, Anchor, Vector2, Vector2, Rect> Rectangles() => new()
    {
        { "centre", Anchor.Center, new(0, 0), new(100, 50), new(490, 935, 100, 50) },
        { "top left", Anchor.TopLeft, new(30, -70), new(130, 130), new(30, 1720, 130, 130) },
        { "bottom", Anchor.Bottom, new(0, 40), new(460, 150), new(310, 40, 460, 150) },
        { "fill with margins", Anchor.Fill, new(0, 10), new(-40, -100), new(20, 60, 1040, 1820) },
        { "wide at the top", Anchor.FillTop, new(0, -60), new(0, 110), new(0, 1750, 1080, 110) },
        { "beyond the parent", new(new(-1, 0), new(2, 1), new(0, 0)), new(5, 0), new(0, 0), new(-1075, 0, 3240, 1920) },
    };

    [Theory]
    [MemberData(nameof(Rectangles))]
    public void AnchorsDetermineTheRectangle(string name, Anchor pin, Vector2 position, Vector2 size, Rect expected)
    {
        var element = _canvas.Add(new Element { Name = name, Anchor = pin, Position = position, Size = size });
        Assert.Equal(expected.Size, element.ActualSize);
        Assert.Equal(expected, AreaOf(element));
    }

    [Fact]
    public void OffsetsKeepTheOppositeCorner()
    {
        var element = _canvas.Add(new Element { Anchor = Anchor.Fill, OffsetMin = new(10, 20), OffsetMax = new(-30, -40) });
        Assert.Equal(new Rect(10, 20, 1040, 1860), AreaOf(element));
        // Moving the lower left corner by 40 must take 40 off the width, 1040 to 1000, and leave
        // OffsetMax alone.
        element.OffsetMin = new(50, 20);
        Assert.Equal(new Rect(50, 20, 1000, 1860), AreaOf(element));
        Assert.Equal(new(-30, -40), element.OffsetMax);
    }

    [Theory]
    [InlineData(540, 960, 1920, 0, 1)]
    [InlineData(540, 1140, 2280, 0, 1)]
    [InlineData(1920, 960, 1920, 0.359375, 0.28125)] // pillarboxed
    public void WindowAspectRatioSetsTheCanvasHeight(float width, float height, float expected, float viewportX, float viewportWidth)
    {
        // The window size is a host option, so this test replaces the shared host with its own.
        _host.Dispose();
        using var other = new Host(new HostOptions { WindowSize = new(width, height) });
        // The canvas stays 1080 wide and grows with tall windows: 1080 * 1140 / 540 = 2280. A wide
        // window keeps the height of 1920 and narrows the viewport: 540 of 1920 pixels is 0.28125,
        // centred at 0.359375.
        Assert.Equal(new Vector2(1080, expected), Screen.Size);
        Assert.Equal((viewportX, viewportWidth), (Screen.Viewport.X, Screen.Viewport.Width));
        Assert.Equal(new Vector2(540, expected / 2), Screen.FromWindow(new(width / 2, height / 2)));
        Assert.Equal(0, Screen.FromWindow(new(width * viewportX, height)).X, 0.01f);
    }

    [Fact]
    public void ScaleAndRotationApplyAboutThePivotAndAffectChildren()
    {
        var child = new Element { Anchor = Anchor.BottomLeft, Size = new(10, 10) };
        var parent = _canvas.Add(new Element { Anchor = Anchor.BottomLeft, Position = new(100, 100), Size = new(40, 20), Children = [child] });
        // The pivot is the lower left corner at (100, 100). The child's upper right corner, 10 to
        // the right and 10 up, lands at (100 - 20, 100 + 20).
        parent.LocalScale = new(-2, 2, 1);
        Assert.Equal(new Vector2(80, 120), child.GetCorner(2));
        parent.LocalScale = Vector3.One;
        // A quarter turn takes (10, 10) to (-10, 10), so the child now covers x from 90 to 100.
        // That is why 95 is inside and 105 is not.
        parent.LocalAngles = new(0, 0, 90);
        Assert.Equal(90, child.GetCorner(2).X, 0.01f);
        Assert.Equal(110, child.GetCorner(2).Y, 0.01f);
        Assert.True(child.Contains(new(95, 105)));
        Assert.False(child.Contains(new(105, 105)));
    }

    [Fact]
    public void LiftingKeepsTheRectangleAndRestoringResumesLayout()
    {
        var button = new Button { Size = new(100, 60) };
        var row = _canvas.Add(new Element
        {
            Anchor = Anchor.TopLeft,
            Size = new(600, 80),
            LocalScale = new(2),
            Layout = new Row { Spacing = 10 },
            Children = [new Image { Size = new(50, 50) }, button, new Image { Size = new(50, 50) }],
        });
        var layer = Scenes.Add(new Canvas { Order = 5 }).Add(new Element { Anchor = Anchor.Top, Size = new(300, 300) });
        _host.Step();
        var before = AreaOf(button);
        var last = AreaOf((Element)row.Children[2]);

        var lifted = button.LiftTo(layer);
        _host.Step();
        Assert.Equal(before, AreaOf(button));
        Assert.Equal(last, AreaOf((Element)row.Children[1])); // the lifted element's gap stays open

        // The second Restore must do nothing, and the button returns to its old index between the
        // images.
        lifted.Restore();
        lifted.Restore();
        ((Image)row.Children[0]).Size = new(70, 50);
        _host.Step();
        Assert.Same(button, row.Children[1]);
        // The first image grew by 20, and the row's scale of 2 doubles that to 40.
        Assert.Equal(before with { X = before.X + 40 }, AreaOf(button));
    }

    [Fact]
    public void PooledElementsAreResetToTheTemplatePlacement()
    {
        var template = new Template<Element>(() => new Element { Anchor = Anchor.Fill, Position = new(5, 5) });
        var row = _canvas.Add(new Element { Anchor = Anchor.TopLeft, Position = new(300, -300), Size = new(200, 100), Layout = new Row() });
        var view = template.Take(row)!;
        _host.Step();
        // The row's layout has changed the view's anchor. Taking it from the pool again must bring
        // back the template's anchor and position, or the last rectangle would be wrong.
        Assert.NotEqual(Anchor.Fill, view.Anchor);
        view.Return();
        Assert.Same(view, template.Take(_canvas));
        Assert.Equal(new Rect(5, 5, 1080, 1920), AreaOf(view));
    }

    /// <summary>
    /// Corner 0 is the lower left and corner 2 the upper right, so this holds only for elements
    /// that are neither rotated nor mirrored.
    /// </summary>
    internal static Rect AreaOf(Element element) => Rect.FromMinMax(element.GetCorner(0), element.GetCorner(2));
}
