using Game.App;
using Game.Data;
using Game.Tutorials;

namespace Game.Tools;

/// <summary>
/// A game in which one tutorial is due, for its gallery pages and the test that walks it. By default the player has just reached
/// the tutorial's unlock point; a tutorial that needs more gets a subclass, which is found by reflection.
/// </summary>
internal abstract class TutorialScenario(TutorialType type)
{
    public TutorialType Type => type;

    /// <summary>Remote configuration values by key.</summary>
    public virtual Dictionary<string, string> Remote => [];

    /// <summary>One scenario for each tutorial class of the game.</summary>
    public static List<TutorialScenario> All()
    {
        var custom = Discovery.CreateAll<TutorialScenario>();
        return TutorialManager.CreateTutorials().ConvertAll(tutorial =>
            custom.Find(scenario => scenario.Type == tutorial.TutorialType) ?? new DefaultScenario(tutorial.TutorialType));
    }

    public virtual void Prepare(VaskDB save)
    {
        string screen = type.AsNavigationState().ToString();
        var unlocks = FeatureUnlockRemoteConfig.Current.data.UnlockNavigationPanelLevels;
        var point = unlocks.First(entry => entry?.NavigationStateName == screen)!.TimeLineEra;
        var progress = save.LevelData;
        progress.timelineIndex = point.Timeline - 1;
        progress.eraIndex = point.Era - 1;
        progress.CurrentLevelIndex = Math.Max(0, point.Level - 1);
        progress.globalLevelIndex = Math.Max(2, progress.globalLevelIndex);
        save.PlayerData.TutorialData.SetAllDone(except: type);
    }

    private sealed class DefaultScenario(TutorialType type) : TutorialScenario(type);
}
