using System.Numerics;
using Engine;
using Game.Levels;

namespace Game.Tools;

/// <summary>Every era a few seconds into a run, with a grown crowd.</summary>
internal sealed class EraPages : IGalleryPages
{
    private const int Warriors = 21;

    private static readonly string[][] _timelines =
    [
        ["prehistoric", "egypt", "sparta", "medieval", "pirates", "renaissance"],
        ["vikings", "samurai", "wild-west", "modern", "mafia"],
        ["maya", "magic", "cyberpunk", "space"],
    ];

    public IEnumerable<GalleryPage> Pages => _timelines.SelectMany((eras, timeline) => eras.Select((name, era) =>
        new GalleryPage($"run-era-{timeline + 1}-{era + 1}-{name}") { Progress = (timeline + 1, era + 1, 4), Open = StartWithAllModels, SettleSeconds = 4.7f }))
        .Append(new("run-full-crowd") { Progress = (3, 2, 4), Script = RunWithEveryone, SettleSeconds = 4.2f })
        .Append(new("run-armoured-crowd") { Progress = (1, 4, 4), Open = static () => StartRun([8, 8, 9, 10, 11, 12, 59]), SettleSeconds = 3 })
        .Append(new("run-wave-played") { Progress = (3, 4, 3), Open = EnterWave }) // for --film
        .Append(new("run-wave") { Progress = (1, 6, 3), Script = FightWave, Ready = IsBossOut, SettleSeconds = 1.2f });

    /// <summary>Leaves the boss with most of its health.</summary>
    internal static IEnumerator<Wait> HurtBoss()
    {
        yield return Wait.For(FightWave());
        yield return Wait.Seconds(1.5f);
        var enemies = new List<LevelEndEnemyWarrior>();
        LevelManager.Instance.CurrentLevel!.FindAllInTree(enemies);
        enemies.ForEach(static enemy => enemy.Hit(new HitInfo(50_000, null)));
    }

    private static IEnumerator<Wait> FightWave()
    {
        EnterWave();
        yield return Wait.Until(IsBossOut);
    }

    private static bool IsBossOut() => GalleryPage.Shows<Screens.BossProgressLabel>();

    /// <summary>Sixty warriors, the hero, champions and pets.</summary>
    private static IEnumerator<Wait> RunWithEveryone()
    {
        yield return Wait.For(BenchmarkScene.EquipCompanions());
        StartWithAllModels();
        var crowd = GameManager.Instance.PlayerManager!.GetCrowdController();
        crowd.IncreaseWarriorCount(60 - crowd.Warriors.Count, 7);
    }

    private static void EnterWave()
    {
        StartWithAllModels();
        var player = GameManager.Instance.PlayerManager!;
        player.WorldPosition = LevelManager.Instance.CurrentLevel!.Road.LastSection.NodeStart.WorldPosition - new Vector3(0, 0, 18);
        foreach (var warrior in player.GetCrowdController().Warriors)
        {
            warrior.ToggleInvincibility(true);
        }
    }

    private static void StartWithAllModels() => StartRun([1, 4, 7]);

    /// <param name="levels">Of the warriors, in equal groups.</param>
    private static void StartRun(ReadOnlySpan<int> levels)
    {
        GameManager.Instance.StartGame();
        var crowd = GameManager.Instance.PlayerManager!.GetCrowdController();
        foreach (int level in levels)
        {
            crowd.IncreaseWarriorCount(Warriors / levels.Length, level);
        }
    }
}
