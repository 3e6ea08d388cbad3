using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>A full-screen page that presents something new. The first tap finishes the animation, the next one closes the page.</summary>
public abstract class RevealDialog : FullScreenDialog
{
    private double _animationEndTime;

    protected RevealDialog(UIColor color, string title)
        : this(new Kit.Page(), new Button { Anchor = Anchor.Fill, Color = Color.Clear })
    {
        Ribbon = Add(new Kit.Ribbon(color, title, 88) { Position = new(0, 740), Size = new(920, 166), HitTest = HitTestMode.None });
        Hint = Add(new Element { Position = new(0, -880), HitTest = HitTestMode.None });
        Hint.Add(new Kit.TapToContinue { Anchor = Anchor.Center, Position = default });
    }

    private RevealDialog(Kit.Page page, Button tapArea)
        : base(page, tapArea) => Children = [page, Scene, tapArea];

    public abstract bool IsAnimationPlaying { get; }

    /// <summary>True if a tap closes the page. One right after the animation was still meant to finish it.</summary>
    public bool IsOver => !IsAnimationPlaying && Time.Real >= _animationEndTime + Host.Current.Options.ReactionSeconds;

    /// <summary>The parent of everything that takes no input, below the title.</summary>
    protected Element Scene { get; } = new() { Anchor = Anchor.Fill, HitTest = HitTestMode.None };

    protected Kit.Ribbon Ribbon { get; } = null!;

    protected Element Hint { get; } = null!;

    protected abstract void CompleteAnimation();

    protected override void Update() => _animationEndTime = IsAnimationPlaying ? Time.Real : _animationEndTime;

    protected override void ExitButtonClicked()
    {
        if (IsAnimationPlaying)
        {
            CompleteAnimation();
        }
        else if (IsOver)
        {
            Continue();
        }
    }

    /// <summary>Called by the tap that follows the animation.</summary>
    protected virtual void Continue() => Exit();
}
