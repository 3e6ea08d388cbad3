using System.Numerics;
using Engine;

namespace Game;

/// <summary>A picture with a text over it that can be pressed, and perhaps a sign for news.</summary>
public class TextOverImageButton : Kit.Pressable
{
    private readonly Kit.Words _buttonTextMesh = new(size: 34);
    private readonly Image? _indicator;
    private Action<TextOverImageButton>? _onButtonClicked;

    public TextOverImageButton(bool hasIndicator = true)
    {
        Size = new(140);
        Add(_buttonTextMesh);
        _indicator = hasIndicator ? Add(new Kit.Dot()) : null;
    }

    /// <summary>There is news, also where no sign shows it.</summary>
    public bool IsIndicatorActive { get; private set; }

    public string Text => _buttonTextMesh.Text;

    /// <param name="alignment">The height at which the text stands: top, middle or bottom.</param>
    /// <param name="textMarginX">How far the text may run past both sides, as a share of the width.</param>
    public virtual TextOverImageButton Setup(
        string buttonText, Sprite buttonSprite, Action<TextOverImageButton>? onClick, Pin alignment, float textMarginX = 0)
    {
        SetButtonText(buttonText);
        _buttonTextMesh.Align = alignment;
        _buttonTextMesh.WithAnchor(new(-textMarginX, 0), new(1 + textMarginX, 1)).WithOffset(0);
        (Sprite, _onButtonClicked) = (buttonSprite, onClick);
        Clicked += OnClick;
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

    private void OnClick()
    {
        _onButtonClicked?.Invoke(this);
        FeedbackManager.Instance.GenerateHaptic(HapticType.SoftImpact, isAvailableInAndroid: false);
    }
}
