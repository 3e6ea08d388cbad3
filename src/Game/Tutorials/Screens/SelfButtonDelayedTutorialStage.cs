using System.Numerics;
using Engine;

namespace Game.Tutorials.Screens;

/// <summary>A button stage that keeps the blocker clear while the player watches an animation, and dims it just before the end.</summary>
/// <param name="scaleButton">True to hide the button during the delay and pop it in.</param>
public sealed class SelfButtonDelayedTutorialStage(string debugNote, Func<Button?> findButton, bool scaleButton) : SelfButtonTutorialStage(debugNote, findButton)
{
    private const float MaxFadeSeconds = 0.5f;

    private Button? _scaledButton;
    private Tween _scaleTween;

    protected override IEnumerator<Wait> WaitBeforeHighlight()
    {
        float fadeSeconds = MathF.Min(HighlightDelay, MaxFadeSeconds);
        double fadeStart = Time.Game + HighlightDelay - fadeSeconds;
        HideButton();
        while (Time.Game < fadeStart)
        {
            yield return Wait.Frame;
            HideButton();
        }

        Overlay.FadeDim(GetTutorialStageData() is not { DimsScreen: false }, fadeSeconds);
        _scaleTween = _scaledButton?.ScaleTo(1, fadeSeconds).Ease(Ease.OutBack) ?? default;
        yield return Wait.Seconds(fadeSeconds);
        ShowButton();
    }

    protected override void OnEnded()
    {
        base.OnEnded();
        ShowButton();
    }

    /// <summary>The button's dialog may open, and start an animation of its own, at any time during the delay.</summary>
    private void HideButton()
    {
        if (scaleButton && (_scaledButton ??= FindButton()) is { } button)
        {
            button.LocalScale = Vector3.Zero;
        }
    }

    private void ShowButton()
    {
        _scaleTween.Kill();
        _scaledButton?.LocalScale = Vector3.One;
        _scaledButton = null;
    }
}
