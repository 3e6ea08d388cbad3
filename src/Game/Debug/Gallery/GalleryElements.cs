/*
 * Builds two pages of samples, one of working controls and one of layouts, out of blocks placed by
 * fixed coordinates. Show draws each block, a caption with a dark plate below it, and puts the
 * given elements on the plate. The Controls page fills its plates from one small builder per
 * control, while Layouts passes different layouts to Filled, which gives each the same numbered
 * tiles. The moving parts are driven by components: Filling for the images, RotateConstantly and
 * an Animator for the model.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>Every kind of element and every layout, at work.</summary>
internal static class GalleryElements
{
    /// <summary>
    /// Two halves with a gap of 16 are as wide as one full block: 24 + 508 + 16 + 508 and 24 + 1032
    /// both end at 1056. The 548 used as x of the right column is 24 + 508 + 16.
    /// </summary>
    private const float Width = 1032, Half = 508;

    public static SceneObject Controls()
    {
        var page = new Kit.Page("ELEMENTS");
        Show(page, "Images that fill", 24, 150, Width, 190, [.. Enum.GetValues<FillWay>().Select(FillingImage)]);
        Show(page, "Slider", 24, 390, Half, 110, Slider());
        Show(page, "Text field", 548, 390, Half, 110, Field());
        Show(page, "Scroll view", 24, 550, Width, 190, Scrolling());
        Show(page, "List of 1,000 cells", 24, 790, Half, 560, List());
        // The same stage is used twice: the StageImage refers to it for its picture, and the
        // returned object holds it as a child beside the canvas, so that it is part of the scene.
        var stage = Turntable();
        Show(page, "Models on a stage", 548, 790, Half, 560, new StageImage { Stage = stage, Pin = Pin.Fill });
        return new SceneObject { Children = [stage, new Canvas { Children = [page] }] };
    }

    public static SceneObject Layouts()
    {
        var page = new Kit.Page("LAYOUTS");
        Show(page, "Row", 24, 150, Half, 150, Filled(new Row { Spacing = 10, Align = Pin.Center }, 4, new(80)));
        Show(page, "Column", 548, 150, Half, 150, Filled(new Column { Spacing = 8, Align = Pin.Center }, 3, new(200, 38)));
        Show(page, "Grid from its last child", 24, 350, Half, 240,
            Filled(new ArrangementReversableGridLayoutGroup { Cell = new(90), Spacing = new(10), Align = Pin.Center, Columns = 4, ReverseArrangement = true }, 7, default));
        Show(page, "Cells that share the width", 548, 350, Half, 240,
            Filled(new AspectRatioGridLayoutGroup { Spacing = new(10), AspectRatio = 1.5f, MaxChildrenPerRow = 4 }, 7, default));
        Show(page, "From edge to edge", 24, 640, Width, 120,
            Filled(new EvenlySpacedHorizontalLayoutGroup { OffsetEdgeElementsToAreaEdges = false, Align = Pin.Left }, 6, new(0, 100)));
        Show(page, "Shares of the width: 1, 2, 3, 4", 24, 810, Width, 120, Shares());
        // Seven tiles here and three in the next block get the same layout and the same room, so
        // the two show what it does when space is short and when it is not.
        Show(page, "Shrink to fit", 24, 980, Half, 120, Filled(new ScaleToFitHorizontalLayoutGroup { Spacing = 20, Align = Pin.Center }, 7, default));
        Show(page, "Room enough", 548, 980, Half, 120, Filled(new ScaleToFitHorizontalLayoutGroup { Spacing = 20, Align = Pin.Center }, 3, default));
        Show(page, "The same in a column", 24, 1150, Half, 420, Filled(new ScaleToFitVerticalLayoutGroup { Spacing = 20, AspectRatio = 2, Align = Pin.Center }, 4, default));
        // Four cells with their gaps take 4 * 110 + 3 * 12 = 476 of the 488 left inside the plate,
        // and a fifth would not fit. Ten tiles thus leave a last row of two, which shows the
        // centering.
        Show(page, "Full rows in the middle", 548, 1150, Half, 420, Filled(new AutoCenteredGridLayoutGroup { Cell = new(110), Spacing = new(12) }, 10, default));
        return new Canvas { Children = [page] };
    }

    /// <summary>A dark plate with its name above.</summary>
    public static void Show(Element page, string name, float x, float y, float width, float height, params Element[] things)
    {
        page.Add(new Kit.Words(name, 28) { Align = Pin.Left, Color = Kit.Pale }.At(x + 10, y - 2, width, 36));
        // The plate begins 36 below y, so a block needs height + 36 in all. The block at 150 with
        // height 190 ends at 376, clear of the next one at 390.
        var plate = page.Add(new Kit.Plate("inset_dark").At(x, y + 36, width, height));
        foreach (var thing in things)
        {
            plate.Add(thing);
        }
    }

    private static Element FillingImage(FillWay way, int index)
    {
        // Centers are 168 apart for icons 140 wide, which leaves 28 between them. The plate of
        // 1032 has room for six: the sixth is centered at 936 and ends at 1006.
        var image = new Kit.Icon("coin", 140) { FillWay = way }.Middle(96 + index * 168, 95);
        image.Add(new Filling(image));
        return image;
    }

    private static Slider Slider()
    {
        var slider = new Slider { Movable = true, Value = 0.4f }.At(40, 34, 428, 42);
        slider.Add(new Kit.Plate("bar") { Pin = Pin.Fill });
        slider.Bar = slider.Add(new Kit.Plate("fill_orange") { Pin = Pin.Fill, Size = new(0, -10) });
        slider.Knob = slider.Add(new Kit.Icon("switch_knob", 72));
        return slider;
    }

    private static TextField Field()
    {
        var field = new TextField { Text = "Player 1", MaxLength = 14 }.At(20, 15, 468, 80);
        field.Add(new Kit.Plate("inset") { Pin = Pin.Fill });
        (field.Label.FontSize, field.Label.Color, field.Label.Look) = (44, Kit.Navy, TextLook.Plain);
        return field;
    }

    private static ScrollView Scrolling()
    {
        var view = new ScrollView { Horizontal = true, Vertical = false }.Inside(12, 12, 12, 12);
        view.Content.Pin = Pin.FillLeft;
        view.Content.Layout = new Row { Spacing = 12 };
        // Fits the content to its children in width only, matching the horizontal scrolling; the
        // height stays with the pin.
        view.Content.Fit = new ContentFit(true, false);
        // Leaves out the lowest value of the enum, just as Filled starts its tones at 1.
        foreach (var tone in Enum.GetValues<UIColor>().Skip(1))
        {
            view.Content.Add(new Kit.RewardView(tone, "chest", "x1", 166));
        }

        return view;
    }

    private static ListView List()
    {
        var template = new Template<Kit.Bar>(static () => new Kit.Bar(UIColor.Blue));
        var list = new ListView
        {
            Count = static () => 1000,
            SizeOf = static _ => 74,
            Spacing = 8,
            Padding = 12,
            CellAt = (view, index) =>
            {
                // Bars come from the template through the view, so one may have shown another
                // index before. Both text and share are therefore set on each call: index 13 gives
                // "Cell 14" and a share of 0.3.
                var bar = view.Cell(template);
                (bar.Text, bar.Share) = ($"Cell {index + 1}", index % 10 / 10f);
                return bar;
            },
        }.Inside(12, 6, 12, 6);
        // The reload is left to a component because the list is not yet on a page while this
        // method runs.
        list.Add(new PageAction(() => list.Reload()));
        return list;
    }

    private static Element Filled(Layout layout, int count, Vector2 size)
    {
        var parent = new Element { Layout = layout }.Inside(10, 10, 10, 10);
        for (int i = 0; i < count; i++)
        {
            // Tones run from 1 to 6 and then begin again, so the seventh tile has the color of the
            // first.
            var tone = (UIColor)(1 + i % 6);
            parent.Add(new Kit.Plate(Kit.Piece("tag", tone)) { Size = size, Children = { new Kit.Words($"{i + 1}", 32) { Pin = Pin.Fill } } });
        }

        return parent;
    }

    private static Element Shares()
    {
        // The tiles start with a size of zero, so their widths come from the FlexibleSize given
        // below: 1, 2, 3 and 4, as the caption says.
        var parent = Filled(new FlexibleHorizontalLayoutGroup { Spacing = 10 }, 4, default);
        for (int i = 0; i < 4; i++)
        {
            ((Element)parent.Children[i]).FlexibleSize = new(i + 1, 0);
        }

        return parent;
    }

    private static ModelStage Turntable()
    {
        // Kept in a variable because it is needed twice: as a component next to the ModelView, and
        // for Play once the stage has been put together.
        var animator = new Animator();
        var stage = new ModelStage
        {
            Pixels = new(508, 560),
            Camera = { LocalPosition = new(0, 1.1f, -5), LocalAngles = new(4, 0, 0), FieldOfView = 32 },
            Children =
            {
                new SceneObject
                {
                    LocalAngles = new(0, 120, 0),
                    Components = [new ModelView { Model = Assets.Get<Model>("archer") }, animator, new RotateConstantly(new(0, 60, 0))],
                },
            },
        };
        animator.Play("cheer");
        return stage;
    }

    private sealed class Filling(Image image) : Component
    {
        /// <summary>
        /// The sine is moved from -1..1 to 0..1, so the image goes smoothly from empty to full and
        /// back, starting from half when the time is zero.
        /// </summary>
        protected override void Update() => image.Fill = 0.5f + 0.5f * MathF.Sin((float)Time.Game * 2);
    }
}
