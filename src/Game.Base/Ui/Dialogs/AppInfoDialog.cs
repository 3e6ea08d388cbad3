/*
 * Builds one paragraph and one button in the standard dialog window, then reuses them: each call
 * of the four-argument Init replaces the texts and the callback before it opens the dialog through
 * the inherited Init.
 */
using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>A message with one button. The button's callback decides whether the dialog closes.</summary>
public sealed class AppInfoDialog : DialogBase
{
    private readonly Kit.Title _headerLabel;
    private readonly Kit.Paragraph _messageLabel;
    private readonly Kit.Button _okButton;
    private Action? _buttonClickedDelegate;

    public AppInfoDialog()
        : base("", UIColor.Blue, 900, 640)
    {
        // Drops the close button and the dimmer that the base constructor registered, so a tap
        // outside the window does not close the dialog, and BackButton is null, which leaves the
        // Escape key without effect.
        ExitButtons = [];
        Window.CloseButton.Active = false;
        _headerLabel = Window.Title;
        Window.Body.Add(_messageLabel = new Kit.Paragraph(size: 44).Inset(10, 10, 10, 180));
        Window.Body.Add(_okButton = new Kit.Button(UIColor.Green, size: 60) { Anchor = Anchor.Bottom, Size = new(480, 150), OnClick = OnButtonClick });
    }

    public string Message => _messageLabel.Text;

    public Button OkButton => _okButton;

    public void Init(string header, string message, string buttonText, Action buttonClickDelegate)
    {
        _headerLabel.Text = header;
        _messageLabel.Text = message;
        _okButton.Text = buttonText;
        _buttonClickedDelegate = buttonClickDelegate;
        Init();
    }

    private void OnButtonClick() => _buttonClickedDelegate?.Invoke();
}
