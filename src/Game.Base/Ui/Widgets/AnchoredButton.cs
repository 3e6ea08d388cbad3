using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Ui;

/// <summary>A text button with a notification dot. Place it with the helpers of <see cref="RectTransformUtils"/>.</summary>
public sealed class AnchoredButton : Kit.Button
{
    private readonly Kit.NotificationDot _indicator;

    public AnchoredButton()
        : base(UIColor.Blue, size: 40)
    {
        Size = new(300, 96);
        _indicator = Add(new Kit.NotificationDot { Active = false });
    }

    /// <summary>Call once.</summary>
    public AnchoredButton Setup(string buttonText, Action<AnchoredButton>? onClick)
    {
        Text = buttonText;
        Clicked += () =>
        {
            onClick?.Invoke(this);
            Haptics.Tap();
        };
        ToggleIndicator(false);
        return this;
    }

    public void ToggleIndicator(bool status) => _indicator.Active = status;

    public AnchoredButton WithPivot(Anchor anchor, Vector2 offset) => this.WithPivot(anchor.Pivot + offset);

    public AnchoredButton WithFromScaleToFitVerticalAnchorOffset(float offset) => this.WithAnchor(new(0, offset), new(1, 1 - offset));

    public AnchoredButton WithFromScaleToFitHorizontalAnchorOffset(float offset) => this.WithAnchor(new(offset, 0), new(1 - offset, 1));

    public AnchoredButton WithPadding(float left, float right, float top, float bottom) => this.WithOffset(left, right, top, bottom);

    /// <param name="isHeightControlled">True to derive the width from the height.</param>
    public AnchoredButton WithAspectRatio(bool isHeightControlled, float ratio)
    {
        Fitter = new AspectFitter(ratio, fromWidth: !isHeightControlled);
        return this;
    }

    public AnchoredButton WithBackground(UIColor color)
    {
        ColorVariant = color;
        return this;
    }
}
