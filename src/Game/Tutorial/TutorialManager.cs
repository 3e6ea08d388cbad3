using Engine;

namespace Game;

/// <summary>Guides the player through what is new.</summary>
public sealed class TutorialManager : Singleton<TutorialManager>
{
    /// <summary>Set up what the features have registered.</summary>
    public void Init() { }

    /// <summary>The small wall at the end of the very first level. It must not be broken: the first era would be over.</summary>
    public LevelEndHexData FirstLevelHexData => Tables.Get<FirstLevelTutorialData>("first_level").Hexagons;

    /// <summary>Time machines rise sooner in the very first level.</summary>
    public TimeMachineData FirstLevelTimeMachineData => Tables.Get<FirstLevelTutorialData>("first_level").TimeMachine;

    /// <summary>The very first level shows nothing but the road and how to steer.</summary>
    public void TryStartFirstLevelTutorial()
    {
        if (DataManager.Instance.GetSaveableData<LevelData>().IsTutorialLevel())
        {
            var screens = UIManager.Instance;
            screens.IdlePanel.Active = screens.TimeMachineSlider.Active = false;
            screens.LevelStarterButton.MaximizeScreen();
            screens.LevelStarterButton.SetTapToStartPosition();
        }
    }

    public void TryStartTutorial() { }
}
