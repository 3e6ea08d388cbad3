using Engine;

namespace Game;

/// <summary>The way to the settings, in the corner of the home screen.</summary>
public sealed class SettingsButton : StateUIElement
{
    private readonly SettingsDialog _settingsDialog = new();

    public SettingsButton()
        : base(State.Menu)
    {
        (Pin, Position, Size) = (Pin.TopRight with { Pivot = new(0.5f) }, new(-76, -74), new(112));
        Add(new Kit.IconButton("settings", 112) { Clicked = _settingsDialog.Init, Components = [new ShakeRotationOnClick { Strength = 30 }] });
    }

    public override void Setup()
    {
        base.Setup();
        UIManager.Instance.DialogsParent.Add(_settingsDialog);
        UIManager.Instance.DialogLocator.Register(_settingsDialog);
        _settingsDialog.Setup();
    }

    public override void Init() => Active = true;

    /// <summary>The dialog goes too: nothing of the menu stays when the screen changes.</summary>
    public override void Exit()
    {
        _settingsDialog.Exit();
        Active = false;
    }
}
