/*
 * Shared frame of the pages that present a merge; subclasses supply the animation and its state.
 * The public path runs through a private constructor so that the same page and tap area go both to
 * the base class and into the child list.
 */
using Game.Core;
using Game.Data;
using Game.Hero;
using Game.Levels;
using Game.Player;
using Game.Ui;
using System.Numerics;
using Engine;

namespace Game.Hero.Screens;

/// <summary>A full-screen page that plays a merge. The first tap finishes the animation, the next one closes the page.</summary>
public abstract class MergeResultDialog : DialogBase
{
    protected MergeResultDialog()
        : this(new Kit.Page(), new Button { Anchor = Anchor.Fill, Color = Color.Clear })
    {
    }

    private MergeResultDialog(Kit.Page page, Button tapArea)
        : base(page, page, tapArea)
    {
        Add(page);
        Add(tapArea);
        // The ribbon and the hint take no hits, so a tap on them still reaches the tap area added
        // before them.
        Add(new Kit.Ribbon(UIColor.Purple, "MERGED!", 92) { Position = new(0, 720), Size = new(920, 166), HitTest = HitTestMode.None });
        Hint = Add(new Element { Position = new(0, -770), HitTest = HitTestMode.None });
        Hint.Add(new Kit.TapToContinue { Anchor = Anchor.Center, Position = default });
    }

    public abstract bool IsAnimationPlaying { get; }

    protected Element Hint { get; }

    public override void Exit()
    {
        // Exit can also come from outside, as when HeroTab is hidden, so the animation is
        // completed here too and not only on a tap.
        CompleteAnimation();
        base.Exit();
    }

    protected abstract void CompleteAnimation();

    protected override void ExitButtonClicked()
    {
        if (IsAnimationPlaying)
        {
            CompleteAnimation();
        }
        else
        {
            Exit();
        }
    }

    protected override Sequence PlayFadeIn() => Sequence.Of(this).Append(FadeTo(1, 0.1f).From(0));

    protected override Sequence PlayFadeOut() => Sequence.Of(this).Append(FadeTo(0, 0.15f));
}
