using System.Runtime.CompilerServices;
using Game.App;
using Game.Modes;
using Game.Modes.Screens;
using Game.Player;
using Game.Tools;

namespace Game.Tests.Modes;

public sealed class ModeChangeTests
{
    private const int Rounds = 50, WarmUpRounds = 5;
    private const long MaxGrowthBytes = 1_500_000;

    [Fact]
    public void FiftyRoundsThroughAllModesLeaveNothingBehind()
    {
        using var game = TestGame.Start(timeline: 2, era: 2);
        var oldObjects = new List<WeakReference>();
        long baseline = 0;
        for (int round = 0; round < Rounds; round++)
        {
            baseline = round == WarmUpRounds ? GC.GetTotalMemory(forceFullCollection: true) : baseline;
            PlayRound(game, oldObjects);
        }

        long growth = GC.GetTotalMemory(forceFullCollection: true) - baseline;
        Assert.Empty(oldObjects.Where(static reference => reference.IsAlive).Select(static reference => reference.Target!.GetType().Name).ToList());
        Assert.True(growth < MaxGrowthBytes, $"The heap grew by {growth} bytes.");
    }

    [Fact]
    public void ATowerFightAllocatesNothing()
    {
        using var game = TestGame.Start(timeline: 2, era: 2, save: static save => save.LevelData.TowerFloorIndex = 150);
        var tower = game.EnterTower();
        tower.Player.GetCrowdController().IncreaseWarriorCount(20);
        tower.StartLevel();
        game.Wait(5.5f);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int frame = 0; frame < 60; frame++)
        {
            game.Host.Step();
        }

        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 0);
    }

    /// <summary>Not inlined, so that no local variable keeps a scene alive.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void PlayRound(TestGame game, List<WeakReference> oldObjects)
    {
        var flow = SceneFlowManager.Instance;
        oldObjects.AddRange([new(game.Level), new(game.Player)]);
        foreach (var enter in (Action[])[flow.EnterBattleGameFlow, flow.EnterDungeonGameFlow, flow.EnterTowerGameFlow])
        {
            var previous = ChallengeRun.Current;
            enter();
            game.WaitUntil(() => ChallengeRun.Current is { IsReady: true } run && run != previous, timeout: 1);
            ChallengeRun.Current!.TryStart();
            game.Wait(0.6f);
            oldObjects.AddRange([new(game.Find<SideModePlayer>()), new(game.Find<ChallengeUI>()), new(game.Find<Warrior>())]);
        }

        flow.EnterMainGameFlow();
        game.WaitUntil(AutoPlayer.IsAtHome, timeout: 1);
        game.Wait(0.3f);
    }
}
