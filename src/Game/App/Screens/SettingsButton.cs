/*
 * Opens SettingsDialog on a click and closes it when the widget exits.
 */
using Game.Screens;
using Game.Ui;

namespace Game.App.Screens;

/// <summary>Opens the settings from the corner of the home screen.</summary>
[HomeWidget(HomeArea.TopRight)]
public sealed class SettingsButton : Kit.IconButton, IHomeWidget
{
    public SettingsButton()
        : base("settings", 112)
    {
        Clicked += OpenSettings;
        Components = [new ShakeRotationOnClick { Strength = 30 }];
    }

    public void Exit() => UIManager.Instance.CloseDialog<SettingsDialog>();

    /// <summary>
    /// Init follows GetDialog so that the switches show the managers' current state.
    /// </summary>
    private static void OpenSettings() => UIManager.Instance.GetDialog<SettingsDialog>().Init();
}
