using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Tutorials.Screens;

/// <summary>
/// Everything that a tutorial draws over the game. The blocker swallows all input, but is dimmed only around a highlight,
/// so the player sees what each click did.
/// </summary>
public sealed class TutorialOverlay : Canvas, IClickFilter
{
    private const float DimAlpha = 0.7f, FadeSeconds = 0.25f, FrameMargin = 14;

    /// <summary>
    /// Where the hand points if any tap will do: at this distance from the screen's middle, at the end of "Tap to continue". On a
    /// screen without that hint, at this share of the height, below the buttons, which would seem to be meant.
    /// </summary>
    private const float TapAnywhereHeight = 0.114f, TapAnywhereOffset = 125;

    private readonly Image _raycastDisabler = new() { Anchor = Anchor.Fill, Size = new(Kit.Overhang), Color = Kit.DimColor with { A = 1 }, Alpha = 0, HitTest = HitTestMode.None };

    /// <summary>Also serves as the background of controls that have none, such as those of the navigation bar.</summary>
    private readonly Kit.Panel _frame = new("row_dark")
    {
        Anchor = Anchor.BottomLeft.WithCenterPivot(),
        Active = false,
        Children = [new Kit.Panel("selected") { Anchor = Anchor.Fill, Size = new(4) }],
    };

    private readonly Button _tapArea = new() { Anchor = Anchor.Fill, Size = new(Kit.Overhang), Color = Color.Clear, Active = false };

    private TutorialStageData? _highlighted;
    private Action? _onClicking;
    private Tween _dimTween, _frameTween;

    public TutorialOverlay()
    {
        Name = "Tutorial";
        Order = CanvasOrder.Tutorial;
        Children = [_raycastDisabler, _tapArea, _frame, HighlightParent, Bubble, HandImage];
    }

    public Element HighlightParent { get; } = new() { Anchor = Anchor.Fill };

    public TutorialHand HandImage { get; } = new();

    public SpeechBubble Bubble { get; } = new();

    public bool IsBlocking
    {
        get => _raycastDisabler.HitTest == HitTestMode.Block;
        set
        {
            _raycastDisabler.HitTest = value ? HitTestMode.Block : HitTestMode.None;
            if (!value)
            {
                FadeDim(false);
            }
        }
    }

    /// <summary>Of the lifted buttons only the stage's own works.</summary>
    bool IClickFilter.AcceptClick(Button button)
    {
        if (button != _highlighted?.CompleteButton && button != _tapArea)
        {
            return false;
        }

        if (button == _tapArea)
        {
            InputBlocker.CatchLateTaps(_tapArea); // a hasty second tap would start a run
        }

        _onClicking?.Invoke();
        return true;
    }

    /// <param name="acceptsAnyTap">True if a tap beside the highlighted button counts too.</param>
    /// <param name="onClicking">Called before the handlers of the highlighted button.</param>
    internal void Highlight(TutorialStageData data, bool showHand, string speech, bool acceptsAnyTap, Action onClicking)
    {
        (_highlighted, _onClicking) = (data, onClicking);
        _tapArea.Active = acceptsAnyTap;
        FadeDim(data.DimsScreen); // before the button leaves its dialog
        data.HighlightObjects(HighlightParent);
        var bounds = data.Bounds.Intersect(Screen.SafeArea);
        bool coversScreen = data.CoversScreen;
        if (coversScreen)
        {
            float height = Scenes.Find<Kit.TapToContinue>()?.GetCanvasCenter().Y ?? Screen.Size.Y * TapAnywhereHeight;
            bounds = new Rect(Screen.Width / 2 + TapAnywhereOffset, height, 0, 0);
        }
        else
        {
            ShowFrame(bounds);
        }

        if (showHand)
        {
            HandImage.PointAt(coversScreen ? bounds.Center : data.CompleteButton.GetCanvasCenter());
        }

        Bubble.ShowBeside(speech, bounds, HandImage.Active ? HandImage.Bounds : bounds);
    }

    internal void StopHighlight()
    {
        _highlighted?.StopHighlightObjects();
        _highlighted = null;
        _onClicking = null;
        _tapArea.Active = false;
        _frameTween.Kill();
        _frame.Active = false;
        HideHints();
        FadeDim(false);
    }

    internal void HideHints()
    {
        HandImage.Hide();
        Bubble.Hide();
    }

    internal void FadeDim(bool isDimmed, float seconds = FadeSeconds)
    {
        _dimTween.Kill();
        _dimTween = _raycastDisabler.FadeTo(isDimmed ? DimAlpha : 0, seconds);
    }

    private void ShowFrame(Rect bounds)
    {
        var area = new Rect(bounds.X - FrameMargin, bounds.Y - FrameMargin, bounds.Width + 2 * FrameMargin, bounds.Height + 2 * FrameMargin).Intersect(Screen.SafeArea);
        _frame.Position = area.Center;
        _frame.Size = area.Size;
        _frame.Active = true;
        var grown = new Vector3((_frame.Size + new Vector2(FrameMargin)) / _frame.Size, 1);
        _frameTween = _frame.ScaleTo(grown, 0.45f).From(1).Ease(Ease.InOutSine).Loop(-1, LoopMode.Yoyo);
    }
}
