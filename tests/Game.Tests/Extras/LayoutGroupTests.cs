/*
 * Compares the layout groups' results as text, one "x,y widthxheight" entry per child. Each test
 * configures a layout and passes it to Place, which builds a parent with equal children on a
 * canvas, lets the host lay them out and formats their positions relative to the parent. No
 * rendering is involved in the comparison, only corners and sizes.
 */
using System.Globalization;
using System.Numerics;
using Engine;
using Game.Extras;

namespace Game.Tests.Extras;

public sealed class LayoutGroupTests : IDisposable
{
    private readonly Host _host = new(new HostOptions());

    public void Dispose() => _host.Dispose();

    [Fact]
    public void AspectRatioGridDerivesCellHeightFromWidth()
    {
        var layout = new AspectRatioGridLayoutGroup { Spacing = new(10) };
        // Three columns share the width: (320 - 2 * 10) / 3 = 100, and the height follows from
        // that.
        Assert.Equal(
            "0,0 100x100 | 110,0 100x100 | 220,0 100x100 | 0,110 100x100 | 110,110 100x100 | 220,110 100x100 | 0,220 100x100",
            Place(layout, 7, new(320, 320)));
        var limited = new AspectRatioGridLayoutGroup { Spacing = new(10), GridChildSizeLimitType = GridChildSizeLimitType.Auto };
        // The height now limits the cells to 103.3. Two cells and a gap take 216.7 of 320, and
        // half the rest, 51.7, centres them.
        Assert.Equal("51.7,0 103.3x103.3 | 165,0 103.3x103.3", Place(limited, 2, new(320, 103.333f)));
    }

    [Theory]
    [InlineData(300, "0,17.4 65.2x65.2 | 78.3,17.4 65.2x65.2 | 156.5,17.4 65.2x65.2 | 234.8,17.4 65.2x65.2")]
    [InlineData(500, "20,0 100x100 | 140,0 100x100 | 260,0 100x100 | 380,0 100x100")]
    public void ARowShrinksToFitButNeverGrows(float width, string positions) =>
        Assert.Equal(positions, Place(new ScaleToFitHorizontalLayoutGroup { Spacing = 20, Align = Anchor.Center }, 4, new(width, 100)));

    [Fact]
    public void AColumnShrinksToFit() =>
        Assert.Equal(
            "55.3,0 94.7x47.4 | 55.3,72.6 94.7x47.4", Place(new ScaleToFitVerticalLayoutGroup { Spacing = 40, AspectRatio = 2, Align = Anchor.TopRight }, 2, new(150, 120)));

    [Fact]
    public void EvenSpacingCentersTheOuterChildrenOnTheEdges() =>
        Assert.Equal("-20,0 40x40 | 130,0 40x40 | 280,0 40x40", Place(new EvenlySpacedHorizontalLayoutGroup(), 3, new(300, 40), new(0, 40)));

    [Fact]
    public void FlexibleChildrenShareTheWidth()
    {
        var layout = new FlexibleHorizontalLayoutGroup { Spacing = 10 };
        // Gaps leave 400, split in the ratio 1:2:1.
        Assert.Equal("0,0 100x50 | 110,0 200x50 | 320,0 100x50", Place(layout, 3, new(420, 50), flexible: [1, 2, 1]));
    }

    [Fact]
    public void GridsCanBeReversedOrCentered()
    {
        var reversed = new ArrangementReversableGridLayoutGroup { Cell = new(50), Columns = 2, ReverseArrangement = true };
        // The last child takes the first cell and the first child the last one.
        Assert.Equal("0,50 50x50 | 50,0 50x50 | 0,0 50x50", Place(reversed, 3, new(100, 100)));
        var centred = new AutoCenteredGridLayoutGroup { Cell = new(50), Spacing = new(10) };
        // Two columns need 110 of 150, so both rows start at 20, even the incomplete one.
        Assert.Equal("20,0 50x50 | 80,0 50x50 | 20,60 50x50", Place(centred, 3, new(150, 110)));
    }

    private string Place(Layout layout, int count, Vector2 size, Vector2 child = default, float[]? flexible = null)
    {
        var parent = new Element { Size = size, Layout = layout };
        for (int i = 0; i < count; i++)
        {
            parent.Add(new Element { Size = child, FlexibleSize = new(flexible?[i] ?? 0, 0) });
        }

        Scenes.Add(new Canvas { Children = [parent] });
        _host.Step();
        _host.Step();
        // Y is subtracted the other way round so that it counts downwards from the parent's
        // corner.
        var corner = parent.GetCorner(1);
        return string.Join(" | ", parent.Children.Cast<Element>().Select(element => string.Create(
            CultureInfo.InvariantCulture,
            $"{Short(element.GetCorner(1).X - corner.X)},{Short(corner.Y - element.GetCorner(1).Y)} {Short(element.ActualSize.X)}x{Short(element.ActualSize.Y)}")));
    }

    /// <summary>
    /// Adding 0 turns a negative zero into a plain one, which would otherwise print as "-0".
    /// </summary>
    private static float Short(float value) => MathF.Round(value, 1) + 0f;
}
