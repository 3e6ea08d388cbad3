/*
 * Lets the player switch sound and vibration and reach help, privacy and the restoring of
 * purchases. The settings themselves live in the audio and feedback managers: a toggle flips the
 * value there and then has its SwitchRow follow. Init reads everything afresh on each opening,
 * because values may have changed while the dialog was closed.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>Sound, vibration, help, privacy and bought things.</summary>
public sealed class SettingsDialog : DialogBase
{
    /// <summary>
    /// The difference of 144 is the restore button's height of 124 plus the column spacing of 20.
    /// </summary>
    private const float HeightWithoutRestore = 650, HeightWithRestore = 794;

    private readonly SwitchRow _sound, _haptics;
    private readonly Kit.Button _supportButton, _restoreButton;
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
        window.Body.Add(_sound = new SwitchRow("sound", "Sound", ToggleSound));
        window.Body.Add(_haptics = new SwitchRow("vibration", "Vibration", ToggleHapticSettings));
        var help = window.Body.Add(new Element { Size = new(0, 124), FlexibleSize = Vector2.UnitX, Layout = new Row { Spacing = 16 } });
        help.Add(_supportButton = new Kit.Button(UIColor.Blue, "mail".SpriteName() + " Support", 44) { FlexibleSize = Vector2.One });
        help.Add(new Kit.Button(UIColor.Blue, "lock".SpriteName() + " Privacy", 44) { FlexibleSize = Vector2.One, Clicked = OnClickPrivacySettings });
        window.Body.Add(_restoreButton = new Kit.Button(UIColor.Grey, "restore".SpriteName() + " Restore purchases", 44)
        {
            Size = new(0, 124),
            FlexibleSize = Vector2.UnitX,
            Clicked = OnClickRestorePurchases,
        });
    }

    /// <summary>The player wants back what was bought. Without anybody to ask there is no button for it.</summary>
    public Action? RestoreRequested { get; set; }

    public Kit.Toggle SoundSwitch => _sound.Switch;

    public Kit.Toggle HapticSwitch => _haptics.Switch;

    public void Setup() => Active = false;

    public override void Init()
    {
        SiblingIndex = int.MaxValue;
        base.Init();
        _sound.Show(AudioManager.Instance.IsAudioOn);
        _haptics.Show(FeedbackManager.Instance.IsHapticsOn);
        _supportButton.Active = ConfigurationManager.Instance.ConfigurationSO.isSupportButtonActive;
        // Assigned rather than added, so opening twice still leaves one call per tap. Exit clears
        // it, and the button does nothing while the dialog fades out.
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
        // Moves the switch only if it doesn't show the new state yet, so this method also works
        // when called from code; the icon's colour is set either way.
        _haptics.Slide(isOn);
        FeedbackManager.Instance.GenerateHaptic(HapticType.SoftImpact, false);
    }

    public void OnClickRestorePurchases() => RestoreRequested?.Invoke();

    public void OnClickPrivacySettings() => Ombrelux.ShowSettingsView();

    private static void CallOmbreluxSupport()
    {
        Ombrelux.ShowFAQ();
        VaskLogger.Log("Support called.", LogCategoryType.Default);
    }

    private void ToggleSound()
    {
        bool isOn = !AudioManager.Instance.IsAudioOn;
        AudioManager.Instance.IsAudioOn = isOn;
        _sound.Slide(isOn);
    }
}
