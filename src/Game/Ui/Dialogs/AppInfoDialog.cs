/*
 * Builds one window whose texts and button action are replaced on each opening, so a single
 * instance serves for any notice. The Init with four arguments fills the window and then calls the
 * inherited Init, which opens it. A tap hands the dialog itself to the stored delegate, so that
 * the delegate can call Exit.
 */
using Engine;

namespace Game;

/// <summary>Tells the player something and offers one button. The button closes it only if its action does.</summary>
public sealed class AppInfoDialog : DialogBase
{
    private readonly Kit.Title _headerLabel;
    private readonly Kit.Sentence _messageLabel;
    private readonly Kit.Button _okButton;
    private Action<AppInfoDialog>? _buttonClickedDelegate;

    public AppInfoDialog()
        : this(new Kit.Window("", UIColor.Blue, 900, 640))
    {
    }

    private AppInfoDialog(Kit.Window window)
        : base(window)
    {
        // The base constructor had listed the cross and the dimmer here, and its Init hooks up
        // only what is listed.
        ExitButtons = [];
        window.CloseButton.Active = false;
        _headerLabel = window.Title;
        window.Body.Add(_messageLabel = new Kit.Sentence(size: 44).Inside(10, 10, 10, 180));
        window.Body.Add(_okButton = new Kit.Button(UIColor.Green, size: 60) { Pin = Pin.Bottom, Size = new(480, 150), Clicked = OnButtonClick });
    }

    public string Message => _messageLabel.Text;

    public Button OkButton => _okButton;

    public void Setup() => Active = false;

    public void Init(string header, string message, string buttonText, Action<AppInfoDialog> buttonClickDelegate)
    {
        (_headerLabel.Text, _messageLabel.Text, _okButton.Text) = (header, message, buttonText);
        _buttonClickedDelegate = buttonClickDelegate;
        Init();
    }

    private void OnButtonClick()
    {
        _buttonClickedDelegate?.Invoke(this);
        FeedbackManager.Instance.GenerateHaptic(HapticType.SoftImpact, false);
    }
}
