using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Screens;

/// <summary>The button that leaves a results screen. Accepts one click per showing.</summary>
public sealed class ContinueButton : Kit.Button
{
    private const float EnableSeconds = 0.5f, FadeSeconds = 0.25f;

    private Tween _scaleTween;
    private Action? _clicked;

    public ContinueButton()
        : base(UIColor.Green, "CONTINUE", 60)
    {
        Anchor = Anchor.Center;
        Position = new(0, -660);
        Size = new(540, 160);
        Add(new Kit.Shine());
        Clicked += Continue;
    }

    /// <summary>Scales the button in.</summary>
    /// <param name="onClicked">Runs for the first click only.</param>
    public void Init(Action onClicked)
    {
        Active = true;
        HitTest = HitTestMode.Block;
        Alpha = 1;
        _clicked = onClicked;
        _scaleTween.Kill();
        _scaleTween = ScaleTo(1, EnableSeconds).From(0).Ease(Ease.OutBack.Overshoot(3));
    }

    public void DisableInput() => _clicked = null;

    public void Exit()
    {
        DisableInput();
        _scaleTween.Complete();
        Active = false;
    }

    private void Continue()
    {
        if (_clicked is { } clicked)
        {
            _clicked = null;
            HitTest = HitTestMode.None; // the next tap is for the page
            FadeTo(0, FadeSeconds);
            clicked();
        }
    }
}
