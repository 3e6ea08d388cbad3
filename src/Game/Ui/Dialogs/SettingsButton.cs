using Engine;

namespace Game.Ui;

/// <summary>Opens the settings from the corner of the home screen.</summary>
[UIScreen(ScreenLayer.Hud, State.Menu)]
public sealed class SettingsButton : StateUIElement
{
    public SettingsButton()
    {
        (Anchor, Position, Size) = (Anchor.TopRight with { Pivot = new(0.5f) }, new(-76, -74), new(112));
        Add(new Kit.IconButton("settings", 112) { Clicked = OpenSettings, Components = [new ShakeRotationOnClick { Strength = 30 }] });
    }

    public override void Init() => Active = true;

    /// <summary>Also closes the dialog, which must not outlive the menu.</summary>
    public override void Exit()
    {
        UIManager.Instance.CloseDialog<SettingsDialog>();
        Active = false;
    }

    private static void OpenSettings() => UIManager.Instance.GetDialog<SettingsDialog>().Init();
}
