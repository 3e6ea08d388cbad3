/*
 * Takes a running game into the dungeon or the tower, swaps the dungeon's objects and returns to
 * the menu. Both Enter methods wait until the run is ready before they look up its level or
 * controller. SpawnInDungeon needs EnterDungeon first, and LeaveEndPanel needs an end panel that
 * is already there.
 */
using System.Numerics;
using Game.Core;
using Game.Levels;
using Game.Modes;
using Game.Modes.Screens;
using Game.Screens;

namespace Game.Tests;

// Helpers for tests inside the dungeon and the tower.
internal sealed partial class TestGame
{
    public DungeonLevel EnterDungeon()
    {
        SceneFlowManager.Instance.EnterDungeonGameFlow();
        WaitForStarterButton();
        return DungeonLevelManager.Instance.CurrentLevel!;
    }

    public TowerGameplayController EnterTower()
    {
        SceneFlowManager.Instance.EnterTowerGameFlow();
        WaitForStarterButton();
        return Find<TowerGameplayController>();
    }

    /// <summary>Replaces the dungeon level's objects with these.</summary>
    public List<Spawnable> SpawnInDungeon(params (string Key, SpawnData Data, float X, float Z)[] objects)
    {
        var level = DungeonLevelManager.Instance.CurrentLevel!;
        // ToList takes a snapshot, so destroying objects can't disturb the enumeration of
        // Children.
        level.Children.OfType<Spawnable>().ToList().ForEach(static spawnable => spawnable.DestroyNow());
        foreach (var (key, data, x, z) in objects)
        {
            // Overwrites key, position and scale in the caller's own data, so each entry needs a
            // separate SpawnData.
            data.key = key;
            data.position = new Vector3(x, 0, z);
            data.scale = Vector3.One;
        }

        SpawnablesData.Spawn(level, [.. objects.Select(static entry => entry.Data)]);
        var spawned = level.Children.OfType<Spawnable>().ToList();
        // Runs after all objects have been spawned, so each Init finds the others in the level.
        spawned.ForEach(static spawnable => spawnable.Init());
        return spawned;
    }

    /// <summary>Claims or returns with a double click, and waits for the home screen.</summary>
    public void LeaveEndPanel()
    {
        Wait(2);
        var button = Find<ChallengeUI>().EndPanel!.Button;
        Tap(button);
        Tap(button);
        WaitFor(State.Menu);
    }

    private void WaitForStarterButton()
    {
        // Requires a run that is ready and not over, so an ended run doesn't count.
        WaitUntil(static () => ChallengeRun.Current is { IsReady: true, HasEnded: false }, timeout: 1);
        Wait(0.5f);
    }
}
