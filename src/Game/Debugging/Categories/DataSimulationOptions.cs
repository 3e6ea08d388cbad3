/*
 * Debug options that reset the player's data, save or log what is stored, and mark tutorials as
 * done.
 */
using Engine;
using Game.Core;
using Game.Data;
using Game.Debugging.Screens;
using Game.Integration;
using Game.Tutorials;

namespace Game.Debugging;

public sealed class DataSimulationOptions() : VaskOptions("Data", OptionPriority.MainFeatureSortPriority)
{
    public TutorialType TargetTutorialType { get; set; }

    public void ResetPlayerData()
    {
        DataManager.Instance.ResetAllData();
        // Stops scaled time once the data is gone, so that play does not run on behind the restart
        // warning.
        Time.Scale = 0;
        Scenes.Add(new RestartWarning());
    }

    public void SaveOmbreluxStorage() => Ombrelux.SaveStorage();

    public void LogRemote() => RemoteConfig.LogAll();

    /// <summary>
    /// None serves as the exception that matches no real tutorial, so all are completed.
    /// </summary>
    public void SetAllTutorialsDone() => SetTutorialsDone(except: TutorialType.None);

    public void SetAllTutorialsDoneWithoutTargetTutorial() => SetTutorialsDone(except: TargetTutorialType);

    private static void SetTutorialsDone(TutorialType except)
    {
        foreach (var tutorial in TutorialManager.Instance.RegisteredTutorials.Where(candidate => candidate.TutorialType != except))
        {
            tutorial.SetTutorialDone();
            VaskLogger.Log($"{tutorial.TutorialType} completed!", LogCategoryType.Default);
        }

        // Saves once after the loop, not for each tutorial.
        DataManager.Instance.Save();
    }
}
