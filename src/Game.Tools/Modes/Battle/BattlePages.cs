/*
 * Lists the gallery pages for battles and prepares the game for each. Menu pages open a navigation
 * tab on a seeded save. Level pages also seed a save, then run Enter, which starts the battle,
 * waits for its run and performs the page's own action, such as winning, losing or moving the
 * level on. Battle and level numbers passed here count from 0, while the page names count battles
 * from 1.
 */
using System.Numerics;
using Engine;
using Game.Data;
using Game.Integration;
using Game.Levels;
using Game.Modes;
using Game.Modes.Screens;
using Game.Screens;

namespace Game.Tools;

/// <summary>The challenges screen, the battle's tab, and its arenas, objects, bosses and end panels.</summary>
internal sealed class BattlePages : IGalleryPages
{
    public IEnumerable<GalleryPage> Pages =>
    [
        Menu("challenges-list", NavigationState.Challenges, 2, 4),
        Menu("challenges-locked-entries", NavigationState.Challenges, 0, 0) with { Progress = (1, 4, 2) },
        Menu("challenges-no-tickets", NavigationState.Challenges, 1, 2, tickets: 0),
        Menu("challenges-no-videos", NavigationState.Challenges, 1, 2, tickets: 0) with { Open = UseUpVideos },
        Menu("battle-tab", NavigationState.Battle, 3, 3),
        Menu("battle-tab-boss-level", NavigationState.Battle, 0, 4),
        Menu("battle-tab-no-tickets", NavigationState.Battle, 1, 0, tickets: 0),
        .. Enumerable.Range(0, 5).Select(static battle => InLevel($"battle-arena-{battle + 1}", battle, 0, static () => true)),
        .. Enumerable.Range(0, 4).Select(static battle => Near<BattleBoss>($"battle-boss-{battle + 1}", battle, 4)),
        Near<BattleCrowdCountGate>("battle-count-gates", 0, 1),
        Near<BattleEnemyWarrior>("battle-horde", 1, 3),
        Near<BattleUpgradeGate>("battle-upgrade-gates", 2, 0),
        Near<BattleWarriorGate>("battle-warrior-barrel", 1, 1),
        Near<BattleWeaponGate>("battle-weapon-barrel", 4, 2),
        InLevel("battle-played", 2, 4, static () => true, PlayLevel), // for --film
        InLevel("battle-win", 0, 4, static () => true, static () => Manager.CompleteLevel()) with { SettleSeconds = 3 },
        InLevel("battle-lose", 0, 1, static () => true, static () => Manager.BattlePlayer.Kill()) with { SettleSeconds = 3 },
    ];

    private static BattleLevelManager Manager => BattleLevelManager.Instance;

    /// <summary>
    /// The save is seeded in a callback, so each page sets its own battle, level and tickets.
    /// </summary>
    private static GalleryPage Menu(string name, NavigationState state, int battle, int level, int tickets = 3) =>
        NavigationPages.At(name, state) with { Progress = (2, 5, 2), Save = save => Seed(save, battle, level, tickets) };

    /// <summary>
    /// Both ticket kinds get the same count, and the reset date is today, so the save does not look
    /// like one from an earlier day.
    /// </summary>
    private static void Seed(GallerySave save, int battle, int level, int tickets)
    {
        save.Get<LevelData>().BattleIndex = battle;
        save.Get<LevelData>().BattleLevelIndex = level;
        var player = save.Get<PlayerData>();
        player.BattleTicket = tickets;
        player.DungeonTicket = tickets;
        player.lastDataResetDate = Time.LocalNow.Date;
    }

    /// <summary>
    /// The crowd grows by eight before the bot's routine starts to steer it.
    /// </summary>
    private static void PlayLevel()
    {
        Manager.BattlePlayer.GetCrowdController().IncreaseWarriorCount(8);
        Host.Current.Run(new BattleBot().Follow());
    }

    /// <summary>
    /// Raises today's count of watched videos to the source's own limit, so the page follows that
    /// limit if it changes.
    /// </summary>
    private static void UseUpVideos()
    {
        var source = RwSourcesContainer.Current.AddBattleTicket;
        AdData.Current.GetDataByGUID(source.Guid).DailyCount = source.DailyLimit;
    }

    /// <summary>Moves the level on until its first <typeparamref name="T"/> is in front of a crowd of some size.</summary>
    private static GalleryPage Near<T>(string name, int battle, int level)
        where T : SceneObject => InLevel(name, battle, level, static () => Manager.ChallengeRun.IsRunning, static () =>
    {
        // The level must contain a T. One at Z 90 gives 64 to skip and ends up at 26, if it moves
        // with its spawnable.
        float skipped = Manager.CurrentLevel.FindInTree<T>()!.WorldPosition.Z - 26;
        foreach (var item in Manager.CurrentLevel.Children.OfType<Spawnable>())
        {
            item.WorldPosition -= new Vector3(0, 0, skipped);
            // Whatever is now at 20 or nearer is switched off, so the crowd does not meet it
            // first: with 64 skipped, an object from Z 80 lands at 16 and goes.
            item.Active = item.WorldPosition.Z > 20;
        }

        Manager.BattlePlayer.GetCrowdController().IncreaseWarriorCount(typeof(T) == typeof(BattleBoss) ? 10 : 3);
        // The level starts only after the objects have moved and the crowd has grown; the page's
        // ready test waits for the running state.
        Manager.StartLevel();
    }) with
        { SettleSeconds = 1.2f };

    /// <summary>
    /// Ready needs a prepared run as well as the page's own condition, so that condition may use
    /// the level manager.
    /// </summary>
    private static GalleryPage InLevel(string name, int battle, int level, Func<bool> ready, Action? then = null) => new(name)
    {
        Progress = (1, 4, 2),
        Save = save => Seed(save, battle, level, 3),
        Script = () => Enter(then),
        Ready = () => ChallengeRun.Current is { IsReady: true } && ready(),
    };

    private static IEnumerator<Wait> Enter(Action? then)
    {
        yield return Wait.For(Bot.CloseModals());
        SceneFlowManager.Instance.EnterBattleGameFlow();
        // The action that follows uses the level and its crowd, so it must not run before the run
        // is ready.
        yield return Wait.For(Bot.WaitFor(static () => ChallengeRun.Current is { IsReady: true }, "the battle"));
        then?.Invoke();
    }
}
