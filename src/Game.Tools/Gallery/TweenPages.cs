/*
 * Builds one gallery page that shows easing curves and UI animation components in motion. Build
 * finds the curves by reflection and gives each a Track, a panel whose dot slides with that curve,
 * in two columns. Below the last row it adds two sections of icons and buttons that carry the
 * reusable components. The vertical positions follow from the number of curves, so a new one
 * pushes the sections down.
 */
using System.Numerics;
using System.Reflection;
using Engine;
using Game.Data;
using Game.Extras;
using Game.Ui;

namespace Game.Tools;

/// <summary>Every easing curve and the reusable UI animations.</summary>
internal sealed class TweenPages : IGalleryPages
{
    private const float Distance = 300, Seconds = 1.5f;

    public IEnumerable<GalleryPage> Pages =>
    [
        new("tweens") { Standalone = Build },
    ];

    private static SceneObject Build()
    {
        var page = new Kit.Page("TWEENS");
        // Each public static property of Ease must return an Ease, because the cast in the loop
        // throws on another type.
        var eases = typeof(Ease).GetProperties(BindingFlags.Public | BindingFlags.Static);
        for (int i = 0; i < eases.Length; i++)
        {
            // Even indexes go left and odd ones right: index 3 lands at x = 24 + 520 = 544 and y =
            // 150 + 58 = 208.
            page.Add(Track(eases[i].Name, (Ease)eases[i].GetValue(null)!).At(24 + i % 2 * 520, 150 + i / 2 * 58, 508, 52));
        }

        // Adding 1 before halving counts a half-filled last row: 5 curves take 3 rows, so y is 150
        // + 174 + 20 = 344.
        float y = 150 + (eases.Length + 1) / 2 * 58 + 20;
        ElementPages.AddSection(page, "Fade, bob, turn, breathe", 24, y, 1032, 220,
            new Kit.Icon("energy", 130) { Components = [new AlphaTweener()] }.CenterAt(130, 110),
            new Kit.Icon("chest", 130) { Components = [new MoveUpAndDown()] }.CenterAt(380, 110),
            new Kit.Icon("rays", 200) { Components = [new RadialEffect()] }.CenterAt(640, 110),
            new Kit.Icon("crown", 130) { Components = [new ScaleUpAndDown { ScaleMultiplier = 1.2f }] }.CenterAt(890, 110));
        ElementPages.AddSection(page, "Sweep, shine, shake when clicked", 24, y + 280, 1032, 220,
            new Kit.Button(UIColor.Green, "Sweep") { Children = { new Kit.Shine() } }.At(40, 40, 220, 130),
            Shining().At(290, 40, 220, 130),
            new Kit.Button(UIColor.Orange, "Turn") { Components = [new ShakeRotationOnClick()] }.At(540, 40, 220, 130),
            new Kit.Button(UIColor.Purple, "Grow") { Components = [new ShakeScaleOnClick { Strength = 0.3f }] }.At(790, 40, 220, 130));
        return new Canvas { Children = [page] };
    }

    private static Kit.Panel Track(string name, Ease ease)
    {
        var dot = new Kit.Icon("pip_on", 34).CenterAt(180, 26);
        dot.Add(new SlideAnimation(dot, ease));
        return new Kit.Panel("inset_dark") { Children = [new Kit.Text(name, 26) { Align = Anchor.Left }.At(14, 6, 150, 40), dot] };
    }

    private static Kit.Button Shining()
    {
        // The glow starts left of the button and ends to its right; the clipping element around it
        // hides it outside the inset area.
        var light = new Kit.Glow(160, 0.9f) { Position = new(-190, 0), Components = [new ShineEffect { EndPositionX = 190 }] };
        return new Kit.Button(UIColor.Blue, "Shine") { Children = { new Element { ClipsChildren = true, HitTest = HitTestMode.None, Children = [light] }.Inset(8, 8, 8, 14) } };
    }

    private sealed class SlideAnimation(Element dot, Ease ease) : Component
    {
        /// <summary>
        /// The target is relative to the dot's position on the first frame: its centre moves from
        /// 180 to 480 in a track 508 wide.
        /// </summary>
        protected override void OnFirstFrame() =>
            dot.SlideTo(dot.Position + new Vector2(Distance, 0), Seconds).Ease(ease).Loop(-1, LoopMode.Yoyo);
    }
}
