using System.Numerics;
using Engine;

namespace Game;

/// <summary>
/// The base of every dialog: it dims what is behind it, its panel pops in, and its exit buttons close it.
/// It is made once and opened as often as needed.
/// </summary>
public abstract class DialogBase : Element, IPanel
{
    private readonly Image _backgroundImage;
    private Element? _panelTransform;
    private Tween _fadeTween;

    protected DialogBase()
    {
        Pin = Pin.Fill;
        _backgroundImage = Add(new Image { Pin = Pin.Fill, Size = new Vector2(400), Color = Palette.Dim });
    }

    /// <summary>It has opened.</summary>
    public Action? OnInit { get; set; }

    /// <summary>It begins to close.</summary>
    public Action? OnExit { get; set; }

    /// <summary>It is gone from the screen.</summary>
    public Action? OnHideCompleted { get; set; }

    /// <summary>Between opening and closing.</summary>
    public bool IsEnabled { get; private set; }

    /// <summary>It stays open when its screen is left.</summary>
    public bool ForceShow { get; protected init; }

    public float FadeDuration { get; protected init; } = 0.4f;

    public Button? ExitButton => ExitButtons.Count > 0 ? ExitButtons[0] : null;

    protected List<Button> ExitButtons { get; } = [];

    /// <summary>What pops in and out. Set once.</summary>
    protected Element PanelTransform
    {
        get => _panelTransform ?? throw new InvalidOperationException($"{Name} has no panel.");
        init => _panelTransform = Add(value);
    }

    public virtual void Init()
    {
        IsEnabled = true;
        foreach (var button in ExitButtons)
        {
            button.Clicked = ExitButtonClicked;
        }

        _fadeTween.Kill(); // perhaps it was closing
        Active = true;
        _backgroundImage.Alpha = 0;
        _backgroundImage.FadeTo(1, FadeDuration / 2);
        _fadeTween = PlayFadeIn();
        OnInit?.Invoke();
    }

    public virtual void Exit()
    {
        IsEnabled = false;
        foreach (var button in ExitButtons)
        {
            button.Clicked = null;
        }

        _fadeTween.Kill();
        _backgroundImage.FadeTo(0, FadeDuration);
        _fadeTween = PlayFadeOut().OnComplete(OnHideComplete);
        OnExit?.Invoke();
    }

    protected virtual Tween PlayFadeIn() => PanelTransform.ScaleTo(1, FadeDuration).From(0).Ease(Ease.OutBack);

    protected virtual Tween PlayFadeOut() => PanelTransform.ScaleTo(0, FadeDuration).Ease(Ease.InOutSine);

    protected virtual void OnHideComplete()
    {
        Active = false;
        OnHideCompleted?.Invoke();
    }

    protected virtual void ExitButtonClicked() => Exit();
}
