using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Ui;

namespace Game.Tutorials;

/// <summary>Entry point of the tutorials.</summary>
public sealed class TutorialManager : Singleton<TutorialManager>
{
    public void Init() { }

    /// <summary>The wall at the end of the first level. It must be unbreakable, or the first era would end there.</summary>
    public LevelEndHexData FirstLevelHexData => Tables.Get<FirstLevelTutorialData>("first_level").Hexagons;

    /// <summary>Time machines level up sooner in the first level.</summary>
    public TimeMachineData FirstLevelTimeMachineData => Tables.Get<FirstLevelTutorialData>("first_level").TimeMachine;

    /// <summary>Hides the upgrade UI in the first level, leaving only the steering prompt.</summary>
    public void TryStartFirstLevelTutorial()
    {
        if (DataManager.Instance.GetSaveableData<LevelData>().IsTutorialLevel())
        {
            var ui = UIManager.Instance;
            ui.NavigationMenu.Active = ui.IdlePanel.Active = ui.TimeMachineSlider.Active = false;
            ui.LevelStarterButton.MaximizeScreen();
            ui.LevelStarterButton.SetTapToStartPosition();
        }
    }

    public void TryStartTutorial() { }
}
