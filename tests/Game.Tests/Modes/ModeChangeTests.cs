using System.Runtime.CompilerServices;
using Game.Core;
using Game.Data;
using Game.Modes;
using Game.Modes.Screens;
using Game.Player;
using Game.Screens;
using Game.Tools;

namespace Game.Tests.Modes;

public sealed class ModeChangeTests
{
    private const int Rounds = 50, WarmUpRounds = 20;

    /// <summary>Room for pools, bounded logs and the runtime's caches. One scene left behind is about 700 KB.</summary>
    private const long MaxGrowthBytes = 1_500_000;

    /// <summary>Runs alone, because it measures the heap of the whole process.</summary>
    [Fact(DisableParallelization = true)]
    public void FiftyRoundsThroughAllModesLeaveNothingBehind()
    {
        using var game = TestGame.Start(timeline: 2, era: 2);
        var oldObjects = new List<WeakReference>();
        long baseline = 0;
        for (int round = 0; round < Rounds; round++)
        {
            baseline = round == WarmUpRounds ? GC.GetTotalMemory(forceFullCollection: true) : baseline;
            PlayRound(game, oldObjects, isWon: (round % 5) switch { 0 => true, 1 => false, _ => null });
            game.LogLines.Clear();
        }

        long growth = GC.GetTotalMemory(forceFullCollection: true) - baseline;
        Assert.Empty(oldObjects.Where(static reference => reference.IsAlive).Select(static reference => reference.Target!.GetType().Name).ToList());
        Assert.True(growth < MaxGrowthBytes, $"The heap grew by {growth} bytes.");
    }

    /// <summary>The few frames allowed are those in which a pool grows.</summary>
    [Theory]
    [InlineData(GameMode.Dungeon)]
    [InlineData(GameMode.Tower)]
    public void RunningFramesAllocateNothing(GameMode mode)
    {
        using var game = TestGame.Start(save: static save => (save.LevelData.TowerFloorIndex, save.LevelData.DungeonIndex) = (150, 5));
        SideModePlayer player = mode == GameMode.Tower ? game.EnterTower().Player : game.EnterDungeon().Player;
        player.GetCrowdController().IncreaseWarriorCount(20);
        ChallengeRun.Current!.TryStart();
        TestGame.StopMoving(player.GetPlayerRunnerController()); // the traps work, but nobody dies
        game.Wait(3);
        int allocatingFrames = 0;
        for (int frame = 0; frame < 120; frame++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            game.Host.Step();
            allocatingFrames += GC.GetAllocatedBytesForCurrentThread() > before ? 1 : 0;
        }

        Assert.InRange(allocatingFrames, 0, 3);
    }

    /// <summary>Not inlined, so that no local variable keeps a scene alive.</summary>
    /// <param name="isWon">How each level ends; null to leave in mid-level.</param>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void PlayRound(TestGame game, List<WeakReference> oldObjects, bool? isWon)
    {
        var flow = SceneFlowManager.Instance;
        oldObjects.AddRange([new(game.Level), new(game.Player)]);
        foreach (var enter in (Action[])[flow.EnterBattleGameFlow, flow.EnterDungeonGameFlow, flow.EnterTowerGameFlow])
        {
            var previous = ChallengeRun.Current;
            enter();
            game.WaitUntil(() => ChallengeRun.Current is { IsReady: true } run && run != previous, timeout: 1);
            var run = ChallengeRun.Current!;
            run.TryStart();
            game.Wait(0.6f);
            oldObjects.AddRange([new(game.Find<SideModePlayer>()), new(game.Find<ChallengeUI>()), new(game.Find<Warrior>())]);
            if (isWon != null)
            {
                EndLevel(game, run, isWon.Value);
            }
        }

        flow.EnterMainGameFlow();
        game.WaitUntil(AutoPlayer.IsAtHome, timeout: 1);
        game.Wait(0.3f);
    }

    /// <summary>Goes home through the end panel, but leaves the progress alone, so that every round loads the same levels.</summary>
    private static void EndLevel(TestGame game, ChallengeRun run, bool isWon)
    {
        Assert.True(isWon ? run.Win(static () => new ChallengeResult([new CurrencyModification(CurrencyType.Diamond, 1)])) : run.Lose(static () => { }));
        game.Wait(2.5f);
        game.Host.Tap(game.Find<ChallengeUI>().EndPanel!.Button);
        game.WaitUntil(AutoPlayer.IsAtHome);
        game.Wait(0.1f);
    }
}
