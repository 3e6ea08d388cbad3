using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Extras;
using Game.Ui;

namespace Game.Tools;

/// <summary>Every UI control and layout group.</summary>
internal sealed class ElementPages : IGalleryPages
{
    private const float Width = 1032, Half = 508;

    public IEnumerable<GalleryPage> Pages =>
    [
        new("elements") { Standalone = Controls },
        new("layouts") { Standalone = Layouts },
        new("tiles") { Standalone = () => new GridPreview() },
    ];

    private static SceneObject Controls()
    {
        var page = new Kit.Page("ELEMENTS");
        AddSection(page, "Filled images", 24, 150, Width, 190, FillingImage(96, isRadial: false), FillingImage(264, isRadial: true));
        AddSection(page, "Text field", 24, 390, Half, 110, Field());
        AddSection(page, "Scroll view", 24, 550, Width, 190, Scrolling());
        AddSection(page, "List of 1,000 cells", 24, 790, Half, 560, List());
        var stage = Turntable();
        AddSection(page, "Models on a stage", 548, 790, Half, 560, new StageImage { Stage = stage, Anchor = Anchor.Fill });
        return new SceneObject { Children = [stage, new Canvas { Children = [page] }] };
    }

    private static SceneObject Layouts()
    {
        var page = new Kit.Page("LAYOUTS");
        AddSection(page, "Row", 24, 150, Half, 150, WithSampleChildren(new Row { Spacing = 10, Align = Anchor.Center }, 4, new(80)));
        AddSection(page, "Column", 548, 150, Half, 150, WithSampleChildren(new Column { Spacing = 8, Align = Anchor.Center }, 3, new(200, 38)));
        AddSection(page, "Reversed grid", 24, 350, Half, 240,
            WithSampleChildren(
                new ArrangementReversableGridLayoutGroup { Cell = new(90), Spacing = new(10), Align = Anchor.Center, Columns = 4, ReverseArrangement = true }, 7, default));
        AddSection(page, "Aspect-ratio grid", 548, 350, Half, 240,
            WithSampleChildren(new AspectRatioGridLayoutGroup { Spacing = new(10), AspectRatio = 1.5f, MaxChildrenPerRow = 4 }, 7, default));
        AddSection(page, "Evenly spaced", 24, 640, Width, 120,
            WithSampleChildren(new EvenlySpacedHorizontalLayoutGroup { OffsetEdgeElementsToAreaEdges = false, Align = Anchor.Left }, 6, new(0, 100)));
        AddSection(page, "Flexible widths: 1, 2, 3, 4", 24, 810, Width, 120, FlexibleRow());
        AddSection(page, "Shrink to fit", 24, 980, Half, 120, WithSampleChildren(new ScaleToFitHorizontalLayoutGroup { Spacing = 20, Align = Anchor.Center }, 7, default));
        AddSection(page, "No shrinking needed", 548, 980, Half, 120, WithSampleChildren(new ScaleToFitHorizontalLayoutGroup { Spacing = 20, Align = Anchor.Center }, 3, default));
        AddSection(page, "Shrink to fit, vertical", 24, 1150, Half, 420,
            WithSampleChildren(new ScaleToFitVerticalLayoutGroup { Spacing = 20, AspectRatio = 2, Align = Anchor.Center }, 4, default));
        AddSection(page, "Auto-centered grid", 548, 1150, Half, 420, WithSampleChildren(new AutoCenteredGridLayoutGroup { Cell = new(110), Spacing = new(12) }, 10, default));
        return new Canvas { Children = [page] };
    }

    /// <summary>Adds a captioned dark panel that holds the given children.</summary>
    public static void AddSection(Element page, string name, float x, float y, float width, float height, params Element[] children)
    {
        page.Add(new Kit.Text(name, 28) { Align = Anchor.Left, Color = Kit.PaleBlue }.At(x + 10, y - 2, width, 36));
        var plate = page.Add(new Kit.Panel("inset_dark").At(x, y + 36, width, height));
        foreach (var child in children)
        {
            plate.Add(child);
        }
    }

    private static Element FillingImage(float x, bool isRadial)
    {
        var image = new Kit.Icon("coin", 140) { FillsClockwise = isRadial }.CenterAt(x, 95);
        image.Add(new FillAnimation(image));
        return image;
    }

    private static TextField Field()
    {
        var field = new TextField { Text = "Player 1", MaxLength = 14 }.At(20, 15, 468, 80);
        field.Add(new Kit.Panel("inset") { Anchor = Anchor.Fill });
        field.Label.FontSize = 44;
        field.Label.Color = Kit.Navy;
        field.Label.TextStyle = TextStyle.Plain;
        return field;
    }

    private static ScrollView Scrolling()
    {
        var view = new ScrollView { Horizontal = true, Vertical = false }.Inset(12, 12, 12, 12);
        view.Content.Anchor = Anchor.FillLeft;
        view.Content.Layout = new Row { Spacing = 12 };
        view.Content.Fitter = new ContentFitter(true, false);
        foreach (var color in Enum.GetValues<UIColor>().Skip(1))
        {
            view.Content.Add(new Kit.RewardView(color, "chest", "x1", 166));
        }

        return view;
    }

    private static ListView List()
    {
        var template = new Template<Kit.ProgressBar>(static () => new Kit.ProgressBar(UIColor.Blue));
        var list = new ListView
        {
            Count = static () => 1000,
            SizeOf = static _ => 74,
            Spacing = 8,
            Padding = 12,
            CellAt = (view, index) =>
            {
                var bar = view.Cell(template);
                bar.Text = $"Cell {index + 1}";
                bar.Progress = index % 10 / 10f;
                return bar;
            },
        }.Inset(12, 6, 12, 6);
        list.Add(new FirstFrameAction(() => list.Reload()));
        return list;
    }

    private static Element WithSampleChildren(Layout layout, int count, Vector2 size)
    {
        var parent = new Element { Layout = layout }.Inset(10, 10, 10, 10);
        for (int i = 0; i < count; i++)
        {
            var color = (UIColor)(1 + i % 6);
            parent.Add(new Kit.Panel(Kit.ColoredSprite("tag", color)) { Size = size, Children = { new Kit.Text($"{i + 1}", 32) { Anchor = Anchor.Fill } } });
        }

        return parent;
    }

    private static Element FlexibleRow()
    {
        var parent = WithSampleChildren(new FlexibleHorizontalLayoutGroup { Spacing = 10 }, 4, default);
        for (int i = 0; i < 4; i++)
        {
            ((Element)parent.Children[i]).FlexibleSize = new(i + 1, 0);
        }

        return parent;
    }

    private static ModelStage Turntable()
    {
        var animator = new Animator();
        var stage = new ModelStage
        {
            Resolution = new(508, 560),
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

    private sealed class FillAnimation(Image image) : Component
    {
        protected override void Update() => image.Fill = 0.5f + 0.5f * MathF.Sin((float)Time.Game * 2);
    }
}
