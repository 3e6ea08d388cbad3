using System.Numerics;
using Engine;

namespace Game;

/// <summary>Vibration, help, privacy and bought things.</summary>
public sealed class SettingsDialog : DialogBase
{
    private const float HeightWithoutRestore = 510, HeightWithRestore = 654;

    private readonly Kit.Toggle _hapticSwitch;
    private readonly Kit.Icon _hapticImage;
    private readonly Kit.Button _supportButton;
    private readonly Kit.Button _restoreButton;

    private readonly Element _frame;

    public SettingsDialog()
        : this(new Kit.Window("SETTINGS", UIColor.Blue, 820, HeightWithoutRestore))
    {
    }

    private SettingsDialog(Kit.Window window)
        : base(window)
    {
        _frame = window.Frame;
        window.Body.Layout = new Column { Spacing = 20, Padding = new(0, 36, 0, 0) };
        var vibration = window.Body.Add(new Kit.Plate("row") { Size = new(0, 120), FlexibleSize = Vector2.UnitX });
        vibration.Add(_hapticImage = new Kit.Icon("vibration", 88).Around(72, 57, 88, 88));
        vibration.Add(new Kit.Sentence("Vibration", 46) { Align = Pin.Left }.At(142, 20, 400, 76));
        vibration.Add(_hapticSwitch = new Kit.Toggle { Switched = _ => ToggleHapticSettings() }.Around(652, 57, 132, 72));

        var help = window.Body.Add(new Element { Size = new(0, 124), FlexibleSize = Vector2.UnitX, Layout = new Row { Spacing = 16 } });
        help.Add(_supportButton = new Kit.Button(UIColor.Blue, "mail".SpriteName() + " Support", 44) { FlexibleSize = Vector2.One });
        help.Add(new Kit.Button(UIColor.Blue, "shield".SpriteName() + " Privacy", 44) { FlexibleSize = Vector2.One, Clicked = OnClickPrivacySettings });

        window.Body.Add(_restoreButton = new Kit.Button(UIColor.Grey, "restore".SpriteName() + " Restore purchases", 44)
        {
            Size = new(0, 124),
            FlexibleSize = Vector2.UnitX,
            Clicked = OnClickRestorePurchases,
        });
    }

    /// <summary>The player wants back what was bought. Without anybody to ask there is no button for it.</summary>
    public Action? RestoreRequested { get; set; }

    public Kit.Toggle HapticSwitch => _hapticSwitch;

    public Button SupportButton => _supportButton;

    public void Setup() => Active = false;

    public override void Init()
    {
        SiblingIndex = int.MaxValue;
        base.Init();
        bool isOn = FeedbackManager.Instance.IsHapticsOn;
        _hapticSwitch.Show(isOn);
        _hapticImage.Color = isOn ? Color.White : Kit.Asleep;
        _supportButton.Active = ConfigurationManager.Instance.ConfigurationSO.isSupportButtonActive;
        _supportButton.Clicked = CallOmbreluxSupport;
        _restoreButton.Active = RestoreRequested != null;
        _frame.Size = _frame.Size with { Y = _restoreButton.Active ? HeightWithRestore : HeightWithoutRestore };
    }

    public override void Exit()
    {
        base.Exit();
        _supportButton.Clicked = null;
    }

    public void ToggleHapticSettings()
    {
        bool isOn = !FeedbackManager.Instance.IsHapticsOn;
        FeedbackManager.Instance.IsHapticsOn = isOn;
        UpdateHapticVisual(isOn);
        FeedbackManager.Instance.GenerateHaptic(HapticType.SoftImpact, false);
    }

    public void OnClickRestorePurchases() => RestoreRequested?.Invoke();

    public void OnClickPrivacySettings() => Ombrelux.ShowSettingsView();

    private static void CallOmbreluxSupport()
    {
        Ombrelux.ShowFAQ();
        VaskLogger.Log("Support called.", LogCategoryType.Default);
    }

    private void UpdateHapticVisual(bool isOn)
    {
        if (_hapticSwitch.IsOn != isOn)
        {
            _hapticSwitch.SlideTo(isOn); // it wasn't the switch itself that was pressed
        }

        _hapticImage.Color = isOn ? Color.White : Kit.Asleep;
    }
}
