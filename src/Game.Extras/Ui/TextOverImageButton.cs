using Engine;
using Game.Ui;

namespace Game.Extras;

/// <summary>An image button with a text over it and an optional notification dot.</summary>
public class TextOverImageButton : Kit.Pressable
{
    private readonly Kit.Text _buttonTextMesh = new(size: 34);
    private readonly Image? _indicator;
    private Action<TextOverImageButton>? _onButtonClicked;

    public TextOverImageButton(bool hasIndicator = true)
    {
        Size = new(140);
        Add(_buttonTextMesh);
        _indicator = hasIndicator ? Add(new Kit.NotificationDot()) : null;
    }

    /// <summary>Tracked even if the button has no dot.</summary>
    public bool IsIndicatorActive { get; private set; }

    public string Text => _buttonTextMesh.Text;

    /// <param name="alignment">Vertical alignment of the text: top, middle or bottom.</param>
    /// <param name="textMarginX">How far the text may overhang each side, as a fraction of the width.</param>
    public virtual TextOverImageButton Setup(
        string buttonText, Sprite buttonSprite, Action<TextOverImageButton>? onClick, Anchor alignment, float textMarginX = 0)
    {
        SetButtonText(buttonText);
        _buttonTextMesh.Align = alignment;
        _buttonTextMesh.WithAnchor(new(-textMarginX, 0), new(1 + textMarginX, 1)).WithOffset(0);
        (Sprite, _onButtonClicked) = (buttonSprite, onClick);
        Clicked += HandleClick;
        ToggleIndicator(false);
        return this;
    }

    public void SetButtonText(string text) => _buttonTextMesh.Text = text;

    public void ToggleIndicator(bool active)
    {
        IsIndicatorActive = active;
        if (_indicator != null)
        {
            _indicator.Active = active;
        }
    }

    private void HandleClick() => _onButtonClicked?.Invoke(this);
}
