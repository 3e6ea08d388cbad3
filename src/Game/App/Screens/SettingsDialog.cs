/*
 * Lets the player change sound and vibration and reach support, privacy settings and purchase
 * restoring. The constructor builds the rows and buttons, and Init, called when SettingsButton
 * opens the dialog, copies the current state into them. AudioManager and FeedbackManager own that
 * state: a toggle changes the manager first and then moves the row to match.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Integration.Screens;
using Game.Offers;
using Game.Ui;

namespace Game.App.Screens;

/// <summary>Sound and vibration switches, support, privacy settings and restoring purchases.</summary>
public sealed class SettingsDialog : DialogBase
{
    private readonly SwitchRow _sounds, _haptics;
    private readonly Kit.Button _supportButton;

    public SettingsDialog()
        : base("SETTINGS", UIColor.Blue, 820, 770)
    {
        Window.Body.Layout = new Column { Spacing = 20, Padding = new(0, 36, 0, 0) };
        Window.Body.Add(_sounds = new SwitchRow("sound", "Sounds", ToggleSounds));
        Window.Body.Add(_haptics = new SwitchRow("vibration", "Vibration", ToggleHapticSettings));
        var help = Window.Body.Add(new Element { Size = new(0, 124), FlexibleSize = Vector2.UnitX, Layout = new Row { Spacing = 16 } });
        help.Add(_supportButton = new Kit.Button(UIColor.Blue, "mail".SpriteName() + " Support", 44) { FlexibleSize = Vector2.One, OnClick = CallOmbreluxSupport });
        help.Add(new Kit.Button(UIColor.Blue, "lock".SpriteName() + " Privacy", 44) { FlexibleSize = Vector2.One, OnClick = OnClickPrivacySettings });
        Window.Body.Add(new Kit.Button(UIColor.Grey, "restore".SpriteName() + " Restore purchases", 44)
        {
            Size = new(0, 124),
            FlexibleSize = Vector2.UnitX,
            OnClick = OnClickRestorePurchases,
        });
    }

    public Kit.Toggle SoundSwitch => _sounds.Switch;

    public Kit.Toggle HapticSwitch => _haptics.Switch;

    public override void Init()
    {
        base.Init();
        _sounds.SetIsOn(AudioManager.Instance.IsAudioOn);
        _haptics.SetIsOn(FeedbackManager.Instance.IsHapticsOn);
        // Needs both the flag, which boot may have overridden remotely, and a configured support
        // page.
        _supportButton.Active = ConfigurationManager.Instance.ConfigurationSO.isSupportButtonActive && ServiceSettings.Current.SupportPage != "";
    }

    public void ToggleHapticSettings()
    {
        // The new state comes from the manager, not from the switch, so a call from code works
        // like a tap. If haptics are on, isOn becomes false, the manager is turned off and the row
        // slides to off.
        bool isOn = !FeedbackManager.Instance.IsHapticsOn;
        FeedbackManager.Instance.IsHapticsOn = isOn;
        _haptics.SlideTo(isOn);
    }

    /// <summary>
    /// The restore runs first, as its result picks the message: 0 reports that there is nothing to
    /// restore, 1 or more reports success.
    /// </summary>
    public void OnClickRestorePurchases() => UIManager.Instance.NotificationBoxController.DisplayNotification(
        PurchaseFlow.RestorePurchases() > 0 ? "Your purchases are restored." : "There is nothing to restore.",
        Window.Frame, NotificationBoxAnchor.Bottom, stayOnScreenDuration: 1.5f);

    public void OnClickPrivacySettings() => Ombrelux.ShowSettingsView();

    private static void CallOmbreluxSupport()
    {
        Ombrelux.ShowFAQ();
        VaskLogger.Log("Support called.", LogCategoryType.Default);
    }

    private void ToggleSounds()
    {
        var audio = AudioManager.Instance;
        audio.IsAudioOn = !audio.IsAudioOn;
        _sounds.SlideTo(audio.IsAudioOn);
        // Comes after the change, so the click sound is requested under the new setting.
        audio.PlayAudio(AudioTypes.Button);
    }
}
