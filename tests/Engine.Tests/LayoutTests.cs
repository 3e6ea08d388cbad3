/*
 * Checks layouts by building small element trees on a canvas, usually stepping the host once so
 * that the layouts run, and comparing the child rectangles as text. DescribeChildren turns the
 * engine's upward Y axis into distances from the parent's top left corner, so the expected strings
 * read like screen coordinates. The nested Text, HalfWidthLayout and SquareCells have sizes that
 * depend on an assigned width or on the other axis, which forces a layout to measure again. Some
 * expected numbers rest on the canvas being 1080 by 1920 units.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class LayoutTests : IDisposable
{
    private readonly Host _host = new(new HostOptions());
    private readonly Canvas _canvas;

    /// <summary>
    /// Field initializers run before this body, so the host exists by the time the static Scenes
    /// receives the canvas.
    /// </summary>
    public LayoutTests() => _canvas = Scenes.Add(new Canvas());

    public void Dispose() => _host.Dispose();

    /// <summary>Expected child rectangles, measured from the top left, as "x,y widthxheight".</summary>
    public static TheoryData<string, Layout, string> Layouts() => new()
    {
        { "row", new Row { Spacing = 10, Padding = new(5, 6, 7, 8) }, "5,6 100x50; 115,6 60x80; 185,6 40x40" },
        { "row, middle", new Row { Align = Anchor.Center }, "100,75 100x50; 200,60 60x80; 260,80 40x40" },
        { "column to the right", new Column { Align = Anchor.TopRight, Spacing = 5 }, "300,0 100x50; 340,55 60x80; 360,140 40x40" },
        { "grid, two columns", new GridLayout { Cell = new(100, 40), Spacing = new(10, 20), Columns = 2 }, "0,0 100x40; 110,0 100x40; 0,60 100x40" },
        { "grid from the bottom right", new GridLayout { Cell = new(100, 40), Columns = 2, Start = Anchor.BottomRight }, "100,40 100x40; 0,40 100x40; 100,0 100x40" },
        { "grid as wide as fits", new GridLayout { Cell = new(190, 40), Spacing = new(20, 0), Align = Anchor.Bottom }, "0,120 190x40; 210,120 190x40; 0,160 190x40" },
    };

    /// <summary>
    /// The children are 100 + 60 + 40 = 200 wide, so the centred row starts at (400 - 200) / 2 =
    /// 100. In the last grid 2 * 190 + 20 = 400 just fits the width, so the third cell wraps, and
    /// the two rows of 40 start at 200 - 80 = 120.
    /// </summary>
    [Theory]
    [MemberData(nameof(Layouts))]
    public void PlacesActiveChildrenFromTheTopLeft(string name, Layout layout, string expected)
    {
        // The inactive child must take neither a slot nor spacing; with its size of 999 it would
        // push its siblings far out of place.
        var parent = _canvas.Add(new Element
        {
            Name = name,
            Size = new(400, 200),
            Layout = layout,
            Children =
            [
                new Element { Size = new(100, 50) }, new Element { Size = new(999, 999), Active = false }, new Element { Size = new(60, 80) },
                new Element { Size = new(40, 40) },
            ],
        });
        _host.Step();
        Assert.Equal(expected, DescribeChildren(parent));
    }

    /// <summary>
    /// The icon and the text use 100 + 200 of the 400 units, and the flexible element takes the
    /// remaining 100 and the full height.
    /// </summary>
    [Fact]
    public void RowDistributesSurplusAndShrinksTowardsMinimumSizes()
    {
        var icon = new Element { Size = new(100, 50) };
        var text = new Text { Letters = 20 };
        var parent = _canvas.Add(new Element { Size = new(400, 100), Layout = new Row(), Children = [icon, text, new Element { FlexibleSize = new(1, 1) }] });
        _host.Step();
        Assert.Equal("0,0 100x50; 100,0 200x10; 300,0 100x100", DescribeChildren(parent));

        text.Letters = 50; // prefers a width of 500, so it wraps to two lines
        _host.Step();
        // The row now wants 600 units. The text alone gives up the missing 200, as the icon keeps
        // its fixed 100, and nothing is left for the flexible element.
        Assert.Equal("0,0 100x50; 100,0 300x20; 400,0 0x100", DescribeChildren(parent));
    }

    [Fact]
    public void ContentSizePropagatesUpToTheNearestFixedSizeParent()
    {
        var text = new Text { Letters = 10 };
        var inner = new Element { Layout = new Column { Padding = new(5) }, Children = [text, new Element { Size = new(30, 30) }] };
        var outer = _canvas.Add(new Element
        {
            Anchor = Anchor.TopLeft,
            Size = new(300, 0),
            Fitter = new ContentFitter(false, true),
            Layout = new Column { Spacing = 10 },
            Children = [inner, new Element { Size = new(50, 50) }],
        });
        _host.Step();
        // The inner column is 5 + 10 + 30 + 5 = 50 high, so the outer one is 50 + 10 + 50 = 110.
        // Its width stays 300 because the fitter drives only the height.
        Assert.Equal(new(300, 110), outer.ActualSize);

        text.Letters = 60;
        _host.Step();
        // The text of 600 units wraps within 300 - 10 = 290 to three lines, so the inner column
        // grows to 70 and the second child starts at 70 + 10 = 80.
        Assert.Equal(new(300, 130), outer.ActualSize);
        Assert.Equal(1920 - 80, ((Element)outer.Children[1]).GetCorner(1).Y);

        // RebuildNow has to apply this without a step, and the spacing next to the hidden child
        // goes too, which leaves 50.
        inner.Active = false;
        outer.Layout!.RebuildNow();
        Assert.Equal(new(300, 50), outer.ActualSize);
    }

    [Fact]
    public void WidthThatDependsOnHeightTriggersASecondPass()
    {
        var layout = new SquareCells();
        _canvas.Add(new Element { Size = new(400, 100), Layout = layout, Children = [new Element { Size = new(10, 10) }, new Element { Size = new(10, 10) }] });
        _host.Step();
        Assert.Equal("0,0 100x100; 100,0 100x100", DescribeChildren(layout.Owner));
        // An unchanged count shows that a step without changes measures nothing, although Measure
        // itself writes item sizes.
        int passes = layout.Passes;
        _host.Step();
        Assert.Equal(passes, layout.Passes);
    }

    /// <summary>
    /// The row leaves 400 - 100 = 300 for the inner element, and half of that is 150. This needs a
    /// measurement after the width was assigned; an earlier one would leave a stale size.
    /// </summary>
    [Fact]
    public void NestedLayoutIsMeasuredWithItsAssignedWidth()
    {
        var cells = new HalfWidthLayout();
        var inner = new Element { FlexibleSize = new(1, 0), Layout = cells, Children = [new Element()] };
        var outer = _canvas.Add(new Element { Size = new(400, 100), Layout = new Row(), Children = [inner, new Element { Size = new(100, 100) }] });
        _host.Step();
        Assert.Equal("0,0 150x150", DescribeChildren(inner));
        outer.Size = new(600, 100);
        _host.Step();
        Assert.Equal("0,0 250x250", DescribeChildren(inner));
    }

    /// <summary>
    /// No step runs here: the fitter has to react to the anchors and to Size at once. With FillTop,
    /// a width of -80 means 80 less than the canvas, so 1000 wide and 1000 / 2 = 500 high.
    /// </summary>
    [Fact]
    public void AspectFitterAppliesImmediately()
    {
        var picture = _canvas.Add(new Element { Anchor = Anchor.FillTop, Fitter = new AspectFitter(2) });
        Assert.Equal(new(1080, 540), picture.ActualSize);
        picture.Size = new(-80, 0);
        Assert.Equal(new(1000, 500), picture.ActualSize);
    }

    /// <summary>
    /// Corner 1 is the top left. Y grows upwards, so the child's Y is subtracted from the parent's.
    /// The invariant culture keeps the decimal point the same on each machine.
    /// </summary>
    private static string DescribeChildren(Element parent)
    {
        var corner = parent.GetCorner(1);
        return string.Join("; ", parent.Children.Cast<Element>().Where(child => child.Active).Select(child =>
        {
            var place = child.GetCorner(1);
            return FormattableString.Invariant($"{place.X - corner.X:0.#},{corner.Y - place.Y:0.#} {child.ActualSize.X:0.#}x{child.ActualSize.Y:0.#}");
        }));
    }

    /// <summary>A fake wrapping text with letters of 10 by 10 units.</summary>
    private sealed class Text : Element
    {
        public int Letters
        {
            get;
            set
            {
                field = value;
                InvalidateGeometry();
            }
        }

        /// <summary>
        /// Without a width the text is one line; with one it takes the whole width and wraps. The
        /// lower limit of 10, one letter, avoids a division by zero.
        /// </summary>
        protected override Vector2 NaturalSize(float? width) =>
            width is { } available ? new(available, 10 * MathF.Ceiling(Letters * 10 / MathF.Max(10, available))) : new(Letters * 10, 10);
    }

    /// <summary>A layout that measures its cell from the owner's width, before widths are assigned.</summary>
    private sealed class HalfWidthLayout : Layout
    {
        private float _size;

        protected override void Measure(int axis)
        {
            // Only axis 0 computes the size; axis 1 reuses it, so axis 0 has to be measured first.
            // The width request is 0, so that the cell does not widen the owner it is measured
            // from.
            _size = axis == 0 ? InnerSize(0) / 2 : _size;
            SetSizeRequest(axis, 0, axis == 0 ? 0 : _size);
        }

        protected override void Arrange(int axis) => PlaceItem(Items[0], axis, 0, _size);
    }

    private sealed class SquareCells : Row
    {
        public int Passes { get; private set; }

        protected override void Measure(int axis)
        {
            Passes++;
            // The width is set from the height only while axis 1 is measured, which is too late
            // for the widths of that pass, so a second one is needed.
            foreach (var item in Items)
            {
                item.Size = new(axis == 0 ? item.Size.X : InnerSize(1), InnerSize(1));
            }

            base.Measure(axis);
        }
    }
}
