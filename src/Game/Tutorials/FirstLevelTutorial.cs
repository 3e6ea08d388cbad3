using Engine;
using Game.Levels;
using Game.Levels.Screens;
using Game.Ui;

namespace Game.Tutorials;

/// <summary>The very first level, which only teaches steering. It has no stages and no done flag.</summary>
public sealed class FirstLevelTutorial
{
    /// <summary>The wall at the end of the first level. It must be unbreakable, or the first era would end there.</summary>
    public LevelEndHexData LevelEndHexagonData => Data.Hexagons;

    /// <summary>Time machines level up sooner in the first level.</summary>
    public TimeMachineData TimeMachineData => Data.TimeMachine;

    private static FirstLevelTutorialData Data => Tables.Get<FirstLevelTutorialData>("first_level");

    /// <summary>Hides the menus, leaving only the steering prompt.</summary>
    public void StartTutorial()
    {
        var ui = UIManager.Instance;
        ui.NavigationMenu.Active = ui.EraLabel.Active = ui.IdlePanel.Active = ui.TimeMachineSlider.Active = false;
        ui.LevelStarterButton.MaximizeScreen();
        ui.LevelStarterButton.SetTapToStartPosition();
    }
}
