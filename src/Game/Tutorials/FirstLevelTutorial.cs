using Game.Screens;
using Game.Ui;

namespace Game.Tutorials;

/// <summary>The very first level, which only teaches steering. It has no stages and no done flag.</summary>
public sealed class FirstLevelTutorial
{
    /// <summary>Hides the menus, leaving only the steering prompt.</summary>
    public void StartTutorial()
    {
        var ui = UIManager.Instance;
        ui.NavigationMenu.Active = ui.EraLabel.Active = ui.IdlePanel.Active = ui.TimeMachineSlider.Active = false;
        ui.LevelStarterButton.MaximizeScreen();
        ui.LevelStarterButton.SetTapToStartPosition();
    }
}
