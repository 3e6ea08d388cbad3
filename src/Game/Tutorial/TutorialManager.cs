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

    public void TryStartFirstLevelTutorial() { }

    public void TryStartTutorial() { }
}
