/*
 * Builds one standalone page that shows text features in labelled sections, without starting a
 * run. Build places the sections and takes their content from small factories: configurations for
 * animated text, a marquee, and sequences of plain labels. Animated text and the marquee get their
 * text from a FirstFrameAction, so they start once the page is on screen and not while it is being
 * built. The sections are placed by fixed coordinates, so resizing one means moving those below
 * it.
 */
using System.Numerics;
using Engine;
using Game.Extras;
using Game.Ui;

namespace Game.Tools;

/// <summary>Text styles, rich-text tags and text animations.</summary>
internal sealed class TextPages : IGalleryPages
{
    public IEnumerable<GalleryPage> Pages =>
    [
        new("texts") { Standalone = Build },
    ];

    /// <summary>Two layers: a drop shadow, and golden letters that pop up in sequence.</summary>
    private static AnimatedTextConfig Headline(float arcRadius = 0) => new()
    {
        FontSizeRange = new(40, 110),
        ArcRadius = arcRadius,
        AnimatedTextDatas =
        [
            new() { TextStyle = TextStyle.Outlined with { Outline = 0.14f }, Offset = new(0, -10), TweenConfigurations = [Pop()] },
            new() { ColorMode = ColorMode.VerticalGradient, ColorVerticalBottom = Kit.Gold, TweenConfigurations = [Pop()] },
        ],
    };

    private static SceneObject Build()
    {
        var page = new Kit.Page("TEXTS");
        // Both headlines share one configuration factory; a radius of 0 keeps the letters on a
        // straight line, and 1300 bends them.
        ElementPages.AddSection(page, "Letters that pop up", 24, 150, 1032, 150, Animated(Headline(), "ERA UNLOCKED!"));
        ElementPages.AddSection(page, "The same on an arc", 24, 350, 1032, 230, Animated(Headline(1300), "LEVEL COMPLETE"));
        ElementPages.AddSection(page, "Looping wave", 24, 630, 508, 130, Animated(Wave(), "BOSS AHEAD"));
        ElementPages.AddSection(page, "Marquee", 548, 630, 508, 130, Marquee());
        ElementPages.AddSection(page, "Waiting", 24, 810, 508, 110,
            new Kit.Text("Loading", 56) { Align = Anchor.Left, Components = [new ThreeDotsPostfix { Interval = 0.3f }] }.At(130, 20, 360, 76));
        ElementPages.AddSection(page, "Monospaced digits", 548, 810, 508, 110, new Counter { Anchor = Anchor.Fill });
        ElementPages.AddSection(page, "Styles", 24, 970, 1032, 120, new Kit.Text(
            "<b>bold</b> <i>italic</i> <s>old</s> x<sup>2</sup> <color=#B6FF6A>+12%</color> <size=150%>big</size> <sprite name=\"coin\">1.2K <sprite name=\"arrow_up\" tint>",
            48)
        { Anchor = Anchor.Fill, Size = new(-40, 0) });
        // All nine labels fill the same section and differ only in alignment, so together they
        // form a 3 by 3 grid.
        ElementPages.AddSection(page, "Alignments", 24, 1140, 508, 250, [.. Alignments()]);
        ElementPages.AddSection(page, "Wrap, then shrink", 548, 1140, 508, 250, new Kit.Text(
            "Tap and drag to steer your crowd through the best gates, shoot what stands in the way and evolve.",
            52)
        { WordWrap = true, Anchor = Anchor.Fill, Size = new(-40, -20) });
        ElementPages.AddSection(page, "Stat formats", 24, 1440, 1032, 400, [.. Stats()]);
        return new Canvas { Children = [page] };
    }

    /// <summary>
    /// Returns a new object on each call, so the shadow and the golden layer don't share one.
    /// OutBack overshoots the full size and then settles, which makes the letters pop; both layers
    /// need the same tween for the shadow to stay with its letter.
    /// </summary>
    private static AnimatedTextTweenConfiguration Pop() => new()
    {
        AnimatedTextTweenType = AnimatedTextTweenType.Scale,
        FromScale = Vector2.Zero,
        Ease = Ease.OutBack,
    };

    private static AnimatedTextConfig Wave() => new()
    {
        FontSizeRange = new(40, 76),
        AnimatedTextDatas =
        [
            new()
            {
                // Both tweens run on the same layer at once: one moves the letters between -9 and
                // 9, the other fades their colour. Yoyo plays each one back and forth, so the loop
                // has no jump.
                TweenConfigurations =
                [
                    new()
                    {
                        AnimatedTextTweenType = AnimatedTextTweenType.Offset,
                        FromOffset = new(0, -9),
                        ToOffset = new(0, 9),
                        Ease = Ease.InOutSine,
                        IsLoop = true,
                        LoopType = LoopMode.Yoyo,
                    },
                    new()
                    {
                        AnimatedTextTweenType = AnimatedTextTweenType.Color,
                        ToColor = Color.FromHex("#FF8A80"),
                        Ease = Ease.InOutSine,
                        IsLoop = true,
                        LoopType = LoopMode.Yoyo,
                    },
                ],
            },
        ],
    };

    private static AnimatedTextController Animated(AnimatedTextConfig config, string text)
    {
        // Arced text is moved by 35 to sit within its section; a radius of 0 leaves it centred.
        var controller = new AnimatedTextController { Anchor = Anchor.Fill, Size = new(-40, -10), Position = new(0, config.ArcRadius > 0 ? 35 : 0) };
        // Setup hands over the configuration now, and Init starts the text with it on the first
        // frame.
        controller.Setup(config);
        controller.Add(new FirstFrameAction(() => controller.Init(text)));
        return controller;
    }

    private static TextScrollingEffect Marquee()
    {
        var marquee = new TextScrollingEffect(44) { ScrollDuration = 4 }.Inset(10, 10, 10, 10);
        // The marquee is passed to its own child action, which is why it needs a local variable
        // before the text can be set.
        marquee.Add(new FirstFrameAction(() => marquee.Init("New season! 30 days", Kit.Gold)));
        return marquee;
    }

    private static IEnumerable<Element> Alignments()
    {
        for (int i = 0; i < 9; i++)
        {
            // The integer remainder and quotient give column and row, and dividing by 2f maps 0,
            // 1, 2 to 0, 0.5, 1. For example, i = 5 is column 2 and row 1, so the alignment is (1,
            // 0.5).
            yield return new Kit.Text("Ag", 44) { Anchor = Anchor.Fill, Size = new(-30, -20), Align = Anchor.At(i % 3 / 2f, i / 3 / 2f) };
        }
    }

    private static IEnumerable<Element> Stats()
    {
        var config = StatsDisplayConfig.Current;
        var stats = config.GetStatTypesInAlphabeticalOrder();
        for (int i = 0; i < 16; i++)
        {
            // Takes every third stat type to show a varied sample. The last index is 15 * 3 = 45,
            // so the configuration must list at least 46 types.
            string text = config.GetStatText(stats[i * 3], 0.25f, useColor: true, useShortenedPostfix: true);
            // Two columns of eight rows, filled from left to right; the last row ends at 10 + 8 *
            // 48 = 394, just inside the section's 400.
            yield return new Kit.Text(text, 34) { Align = Anchor.Left }.At(24 + i % 2 * 510, 10 + i / 2 * 48, 490, 48);
        }
    }

    private sealed class Counter : Kit.Text
    {
        public Counter()
            : base(size: 64) => TabularDigits = true;

        /// <summary>
        /// The number grows by 997 per second of game time, so its last digits change on nearly
        /// every frame. Digits of equal width keep the text from jittering meanwhile.
        /// </summary>
        protected override void Update() => Write($"{(int)(Time.Game * 997)}");
    }
}
