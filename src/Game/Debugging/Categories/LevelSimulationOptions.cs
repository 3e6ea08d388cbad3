/*
 * Debug options that jump to a level or end the current run, battle or dungeon at once. The
 * methods that act on a run do nothing outside the main game state, and battles and dungeons are
 * handed to their own option classes.
 */
using Game.Data;
using Game.Hero;
using Game.Levels;
using Game.Modes;
using Game.Screens;

namespace Game.Debugging;

public sealed class LevelSimulationOptions() : VaskOptions("Level", OptionPriority.MainFeatureSortPriority)
{
    private const float EndDelaySeconds = 1;

    [NumberRange(1, 100)]
    public int TargetLevel { get; set; } = 1;

    [NumberRange(1, 100)]
    public int TargetEraLevel { get; set; } = 1;

    [NumberRange(1, 100)]
    public int TargetTimelineLevel { get; set; } = 1;

    public void LoadLevel()
    {
        // All three arguments are whole numbers, so a swapped order would still compile: level,
        // era, timeline.
        LevelManager.Instance.LoadLevelDebugger(TargetLevel, TargetEraLevel, TargetTimelineLevel);
        HeroManager.Instance.TryToUnlockHero(); // otherwise checked only at an era's end
    }

    public void AutoCompleteLevel()
    {
        if (IsInFlow(SceneFlowState.MainGame))
        {
            GameManager.Instance.EndGame(SectionType.LevelEnd, EndDelaySeconds);
            // Takes one energy along with ending the level; AutoCompleteEra takes none.
            EnergyManager.Instance.EnergyController.DecrementEnergy();
        }
    }

    public void AutoCompleteEra()
    {
        if (IsInFlow(SceneFlowState.MainGame))
        {
            GameManager.Instance.EndGame(RunResult.EraCompleted, EndDelaySeconds);
        }
    }

    public void TeleportToFinishLine()
    {
        if (IsInFlow(SceneFlowState.MainGame))
        {
            // Relies on the player manager being there in the main game; otherwise this throws.
            GameManager.Instance.PlayerManager!.TeleportToFinishLine();
        }
    }

    /// <summary>
    /// A fresh options object is enough, as it is needed just for this one call.
    /// </summary>
    public void AutoWinBattle() => new BattleSimulationOptions().AutoWinBattle();

    public void AutoFailBattle() => new BattleSimulationOptions().AutoFailBattle();

    public void AutoWinDungeon() => DungeonSimulationOptions.Complete(true);

    public void AutoFailDungeon() => DungeonSimulationOptions.Complete(false);
}
