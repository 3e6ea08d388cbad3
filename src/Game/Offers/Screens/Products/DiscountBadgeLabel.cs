/*
 * Shows a badge with a fixed text or a looping series of texts. The list overload of Init goes
 * through the single-text one, which stops an earlier loop by calling Exit. It then starts a
 * sequence that narrows the badge to nothing, swaps the text while it can't be seen and widens it
 * again.
 */
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>A starburst with one text, or with several that it flips through.</summary>
public sealed class DiscountBadgeLabel(float size = 128) : Kit.DiscountBadge(UIColor.Red, "", size)
{
    private const float SwapDelay = 1.6f, SwapAnimationDuration = 0.3f;

    private List<string> _texts = [];
    private int _lastDisplayedTextIndex;
    private Sequence _textSwapSequence;

    public void Init(string text, UIColor color)
    {
        Exit();
        Label.Text = text;
        Sprite = Kit.ColoredSprite("burst", color);
    }

    public void Init(List<string> texts, UIColor color)
    {
        Init(texts.FirstOrDefault(" "), color);
        _texts = texts.Count > 0 ? [.. texts] : [" "];
        _textSwapSequence = Sequence.Of(this)
            .Interval(SwapDelay)
            .Append(ScaleWidthTo(0).Ease(Ease.InSine))
            .Callback(ShowNextText)
            .Append(ScaleWidthTo(1).Ease(Ease.OutSine))
            .Loop();
    }

    /// <summary>Stops flipping.</summary>
    public void Exit()
    {
        _textSwapSequence.Kill();
        _lastDisplayedTextIndex = 0;
        // A flip stopped halfway would otherwise leave the badge narrowed.
        LocalScale = new(1);
    }

    private Tween ScaleWidthTo(float width) => Tween.To(
        this, static badge => badge.LocalScale.X, static (badge, x) => badge.LocalScale = new(x, 1, 1), width, SwapAnimationDuration / 2);

    private void ShowNextText()
    {
        // With three texts the index runs 0, 1, 2, 0. The list is never empty here, since Init
        // stores a single space for an empty one.
        _lastDisplayedTextIndex = (_lastDisplayedTextIndex + 1) % _texts.Count;
        Label.Text = _texts[_lastDisplayedTextIndex];
    }
}
