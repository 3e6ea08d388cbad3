using Engine;

namespace Game;

/// <summary>Tells the player something and offers one button. The button closes it only if its action does.</summary>
public sealed class AppInfoDialog : DialogBase
{
    private readonly Window _window;
    private readonly Label _messageLabel, _buttonLabel;
    private Action<AppInfoDialog>? _buttonClickedDelegate;

    public AppInfoDialog()
    {
        PanelTransform = _window = new Window("blue", new(900, 640));
        _window.Content.Children.Add(_messageLabel = new Label
        {
            Pin = Pin.Fill,
            OffsetMin = new(20, 180),
            Wraps = true,
            FontSize = 44,
            AutoSize = new(28, 44),
            Look = TextLook.Plain,
            Color = Palette.Navy,
        });
        _window.Content.Children.Add(OkButton = new PieceButton("green", _buttonLabel = new Label { Pin = Pin.Fill, Size = new(-60, 0), FontSize = 60, AutoSize = new(32, 60) })
        {
            Pin = Pin.Bottom,
            Size = new(480, 150),
        });
    }

    public string Message => _messageLabel.Text;

    public Button OkButton { get; }

    public void Setup()
    {
        Active = false;
        OkButton.Clicked = OnButtonClick;
    }

    public void Init(string header, string message, string buttonText, Action<AppInfoDialog> buttonClickDelegate)
    {
        (_window.Title, _messageLabel.Text, _buttonLabel.Text) = (header, message, buttonText);
        _buttonClickedDelegate = buttonClickDelegate;
        Init();
    }

    public void OnButtonClick()
    {
        _buttonClickedDelegate?.Invoke(this);
        FeedbackManager.Instance.GenerateHaptic(HapticType.SoftImpact, false);
    }
}
