using System.Numerics;
using Engine;
using Game.Ui;

namespace Game.Tutorials.Screens;

/// <summary>One or two lines of advice that pop out of the highlighted control. Empty text shows nothing.</summary>
public sealed class SpeechBubble : Element
{
    private const float Width = 820, Height = 200, Gap = 54, Margin = 28, TailInset = 80, TailOverlap = 7;

    /// <summary>Advice at the top stays between the currencies and the content, to the right of a back button.</summary>
    private const float BannerHeight = 130, BannerOffset = 64;

    private readonly Kit.Paragraph _text = new Kit.Paragraph(size: 52).Inset(44, 24, 44, 24);
    private readonly Kit.Icon _tail = new("tooltip_arrow", 44) { Pivot = new(0.5f, 1) };
    private Tween _popTween;

    public SpeechBubble()
    {
        Size = new(Width, Height);
        HitTest = HitTestMode.None;
        Active = false;
        Children = [new Kit.Panel("shadow") { Alpha = 0.7f }.Inset(-26, -12, -26, -42), new Kit.Panel("tooltip") { Anchor = Anchor.Fill }, _tail, _text];
    }

    /// <summary>Above the target if there is room, else below; never over <paramref name="hand"/>.</summary>
    public void ShowBeside(string text, Rect target, Rect hand)
    {
        Size = new(Width, Height);
        float above = MathF.Max(target.Top, hand.Top) + Gap;
        float below = MathF.Min(target.Y, hand.Y) - Gap;
        bool isAbove = above + Height + Margin <= Screen.Size.Y;
        float left = Math.Clamp(target.Center.X - Width / 2, Margin, Screen.Width - Width - Margin);
        float tailX = Math.Clamp(target.Center.X - left, TailInset, Width - TailInset);
        var pivot = new Vector2(tailX / Width, isAbove ? 0 : 1);
        _tail.Anchor = new(pivot, pivot, _tail.Pivot);
        _tail.Position = new(0, isAbove ? TailOverlap : -TailOverlap);
        _tail.LocalAngles = new(0, 0, isAbove ? 0 : 180);
        _tail.Active = true;
        Show(text, new(left + tailX, isAbove ? above : MathF.Max(below, Height + Margin)), pivot);
    }

    /// <summary>For advice that points at nothing.</summary>
    public void ShowAtTop(string text)
    {
        _tail.Active = false;
        Size = new(Width + 80, BannerHeight);
        Show(text, new(Screen.Width / 2 + BannerOffset, Screen.Size.Y - Height), new(0.5f));
    }

    public void Hide()
    {
        _popTween.Kill();
        _popTween = Active ? ScaleTo(0, 0.1f).OnComplete(() => Active = false) : default;
    }

    private void Show(string text, Vector2 position, Vector2 pivot)
    {
        _popTween.Kill();
        Anchor = Anchor.BottomLeft with { Pivot = pivot };
        Position = position;
        _text.Text = text;
        Active = text != "";
        _popTween = Active ? ScaleTo(1, 0.3f).From(0).Ease(Ease.OutBack) : default;
    }
}
