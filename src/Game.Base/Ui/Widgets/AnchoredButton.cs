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
        Clicked += () => onClick?.Invoke(this);
        ToggleIndicator(false);
        return this;
    }

    public void ToggleIndicator(bool status) => _indicator.Active = status;

    public AnchoredButton WithBackground(UIColor color)
    {
        ColorVariant = color;
        return this;
    }
}
