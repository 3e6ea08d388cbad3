using Engine;

namespace Game.Ui;

/// <summary>The gold plate that slides along the bar to the active panel's button.</summary>
public sealed class MenuButtonBackground() : Kit.Panel("nav_on")
{
    private const float Overlap = 16;

    private float _moveDuration, _referenceWidth;
    private int _minButtonIndex, _maxButtonIndex;
    private Tween _moveTween;

    public void Init(int panelCount, float duration)
    {
        float buttonWidth = Screen.Width / panelCount;
        Anchor = Anchor.Bottom;
        Size = new(buttonWidth + Overlap, NavigationMenu.BarHeight);
        _moveDuration = duration;
        _referenceWidth = (Screen.Width - buttonWidth) / 2;
        _minButtonIndex = -(panelCount / 2);
        _maxButtonIndex = panelCount - panelCount / 2 - 1;
    }

    /// <param name="index">A <see cref="SlidingPanelBase.PanelIndex"/>.</param>
    public Tween MoveToIndex(int index)
    {
        float fraction = (index - _minButtonIndex) / (float)Math.Max(1, _maxButtonIndex - _minButtonIndex);
        _moveTween.Kill();
        return _moveTween = SlideTo(new(float.Lerp(-_referenceWidth, _referenceWidth, fraction), 0), _moveDuration).Ease(Ease.OutCubic);
    }
}
