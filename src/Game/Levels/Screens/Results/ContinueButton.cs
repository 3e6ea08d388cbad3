using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>The button that leaves a results screen. Accepts one click per showing.</summary>
public sealed class ContinueButton : Kit.Button
{
    private const float EnableSeconds = 0.5f, FadeSeconds = 0.25f;

    private Tween _scaleTween;

    public ContinueButton()
        : base(UIColor.Green, "CONTINUE", 60)
    {
        Anchor = Anchor.Center;
        Position = new(0, -660);
        Size = new(540, 160);
        Add(new Kit.Shine());
    }

    /// <summary>Scales the button in and sets its click handler.</summary>
    public void Init(Action onClicked)
    {
        Active = true;
        Alpha = 1;
        Clicked = () =>
        {
            Clicked = null;
            FadeTo(0, FadeSeconds);
            onClicked();
        };
        _scaleTween.Kill();
        _scaleTween = ScaleTo(1, EnableSeconds).From(0).Ease(Ease.OutBack.Overshoot(3));
    }

    public void Exit()
    {
        Clicked = null;
        _scaleTween.Complete();
        Active = false;
    }
}
