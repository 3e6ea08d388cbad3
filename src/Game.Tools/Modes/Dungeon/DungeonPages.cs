/*
 * Describes gallery pages that show dungeons in chosen states. Inside prepares a save at a given
 * dungeon and level and runs Enter, which opens the dungeon and, if a follow-up script is given,
 * starts the level and runs it. Meeting builds on this with Approach, which moves the crowd close
 * to the first object of a type and waits until it is near. Dungeon and level numbers are
 * one-based here and turned into indices by Reach.
 */
using System.Numerics;
using Engine;
using Game.Data;
using Game.Levels;
using Game.Modes;
using Game.Modes.Screens;
using Game.Screens;

namespace Game.Tools;

/// <summary>Every dungeon, every trap as the running crowd meets it, and the end of a level.</summary>
internal sealed class DungeonPages : IGalleryPages
{
    /// <summary>
    /// Each Meeting page needs a level that contains its subject, or First in Approach throws. A
    /// change to the trap or fight lists in DungeonBuilder can therefore break a page.
    /// </summary>
    public IEnumerable<GalleryPage> Pages =>
    [
        .. Enumerable.Range(1, 6).Select(static dungeon => Inside($"dungeon-start-{dungeon}", dungeon, 1)),
        Meeting<TimeMachineGate>("dungeon-platform", 1, 1, distance: 7),
        Meeting<HammerObstacle>("dungeon-hammer", 1, 2, distance: 9.5f),
        Meeting<SpikeObstacle>("dungeon-spikes", 2, 2, distance: 14),
        Meeting<RollerObstacle>("dungeon-roller", 3, 1, distance: 12),
        Meeting<Minefield>("dungeon-minefield", 4, 3, distance: 0),
        Meeting<ExplosiveBarrel>("dungeon-barrel", 5, 3, distance: 15),
        Meeting<DungeonSidestepEnemy>("dungeon-sidesteppers", 6, 2, distance: 14),
        Meeting<DungeonKamikazeEnemy>("dungeon-kamikazes", 2, 3, distance: 18),
        Meeting<DungeonEnemy>("dungeon-shooters", 3, 3, distance: 18),
        Meeting<DungeonFinishPlatform>("dungeon-finish", 4, 3, distance: 9),
        Meeting<DungeonFinishPlatform>("dungeon-win", 1, 3, distance: 1.5f) with { SettleSeconds = 3 },
        Inside("dungeon-played", 5, 3, PlayLevel), // for --film
        Inside("dungeon-lose", 1, 1, Lose) with { SettleSeconds = 2.5f },
        NavigationPages.At("dungeon-tab", NavigationState.Dungeon) with { Progress = (2, 1, 1), Save = Reach(2, 2) },
    ];

    private static DungeonLevelManager Manager => DungeonLevelManager.Instance;

    private static Action<GallerySave> Reach(int dungeon, int level) => save =>
    {
        var progress = save.Get<LevelData>();
        progress.DungeonIndex = dungeon - 1;
        progress.DungeonLevelIndex = level - 1;
    };

    /// <summary>
    /// Without a follow-up the level is never started, so the page shows the crowd waiting at the
    /// start.
    /// </summary>
    private static GalleryPage Inside(string name, int dungeon, int level, Func<IEnumerator<Wait>>? then = null) =>
        new(name) { Progress = (2, 1, 1), Save = Reach(dungeon, level), Script = () => Enter(then) };

    /// <summary>
    /// The crowd is still running when the script ends, so the settle time is kept short; a longer
    /// one would carry it past the requested distance.
    /// </summary>
    private static GalleryPage Meeting<T>(string name, int dungeon, int level, float distance)
        where T : SceneObject => Inside(name, dungeon, level, () => Approach<T>(distance)) with { SettleSeconds = 0.05f };

    private static IEnumerator<Wait> Enter(Func<IEnumerator<Wait>>? then)
    {
        SceneFlowManager.Instance.EnterDungeonGameFlow();
        yield return Wait.For(Bot.WaitFor(static () => ChallengeRun.Current is { IsReady: true }, "the dungeon"));
        if (then != null)
        {
            Manager.StartLevel();
            yield return Wait.For(then());
        }
    }

    private static IEnumerator<Wait> PlayLevel()
    {
        Manager.CurrentLevel!.Player.GetCrowdController().IncreaseWarriorCount(8);
        // Runs the bot as a separate routine and returns at once, so the page's script does not
        // wait for the level to be played out.
        Host.Current.Run(new DungeonBot().Follow());
        yield break;
    }

    private static IEnumerator<Wait> Lose()
    {
        yield return Wait.Seconds(2);
        Manager.CurrentLevel!.Player.Kill();
    }

    /// <summary>Skips whole hammer swings of the road before the subject, so that hammers keep their timing.</summary>
    private static IEnumerator<Wait> Approach<T>(float distance)
        where T : SceneObject
    {
        // The subject's position is read first, as the jump and the wait are both measured from
        // it.
        var level = Manager.CurrentLevel!;
        float z = level.Children.OfType<T>().First().WorldPosition.Z;
        float stride = HammerObstacle.CycleSeconds * level.Player.GetPlayerRunnerController().PlayerVerticalSpeed;
        // Clears what the crowd would otherwise run into, but keeps objects within 10 units before
        // the subject.
        level.Children.OfType<Spawnable>().Where(other => other.WorldPosition.Z < z - 10).ToList().ForEach(static other => other.Destroy());
        // Leaves a run-up of at least 28 units when starting from Z 0. With the subject at 100 and
        // a stride of 10, the jump is floor(7.2) * 10 = 70. A subject nearer than 28 gives no
        // jump.
        level.Player.WorldPosition += new Vector3(0, 0, MathF.Max(0, MathF.Floor((z - 28) / stride)) * stride);
        level.Player.GetCrowdController().IncreaseWarriorCount(6);
        // Also stops when the run has ended, since a beaten crowd would never arrive.
        yield return Wait.For(Bot.WaitFor(() => level.Player.WorldPosition.Z >= z - distance - 2 || Manager.ChallengeRun.HasEnded, "the subject"));
    }
}
