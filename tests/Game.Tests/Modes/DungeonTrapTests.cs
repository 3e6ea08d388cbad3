using System.Numerics;
using Game.Levels;
using Game.Modes;
using Game.Player;

namespace Game.Tests.Modes;

public sealed class DungeonTrapTests : IDisposable
{
    private const int CrowdSize = 7;

    private readonly TestGame _game = TestGame.Start();
    private readonly DungeonLevel _level;

    public DungeonTrapTests()
    {
        _level = _game.EnterDungeon();
        Crowd.IncreaseWarriorCount(CrowdSize - 1);
        _game.Wait(0.5f);
    }

    private CrowdController Crowd => _level.Player.GetCrowdController();

    private int Lost => CrowdSize - Crowd.Warriors.Count;

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData(HammerObstacleType.Right, 2.5f, 3)]
    [InlineData(HammerObstacleType.Left, -2.5f, 3)]
    [InlineData(HammerObstacleType.Left, 2.5f, 0)]
    public void AHammerKillsTheThreeClosestWarriorsOnItsSide(HammerObstacleType side, float crowdX, int lost)
    {
        _game.SpawnInDungeon((nameof(HammerObstacle), new HammerObstacleSpawnData { HammerObstacleType = side }, 1, 11.6f));
        RunFor(2.5f, crowdX);
        Assert.Equal(lost, Lost);
    }

    /// <summary>The crowd is on the bed 2 s into the run.</summary>
    [Theory]
    [InlineData(1.15f, true)]
    [InlineData(0.15f, false)]
    public void SpikesKillAllThatTheyTouchAndOnlyWhileTheyThrust(float startDelay, bool kills)
    {
        _game.SpawnInDungeon((nameof(SpikeObstacle), new SpikeObstacleSpawnData { StartDelay = startDelay, IntervalDelay = 0.3f }, 0, 16));
        RunFor(3.5f);
        Assert.Equal(kills ? CrowdSize : 0, Lost);
    }

    [Fact]
    public void ARollerKillsFriendAndFoe()
    {
        var spawned = _game.SpawnInDungeon(
            (nameof(RollerObstacle), new RollerObstacleSpawnData(), 1.9f, 10),
            (nameof(RollerObstacle), new RollerObstacleSpawnData(), -4, 60),
            (nameof(DungeonStandingEnemy), new DungeonStandingEnemySpawnData { Health = 999 }, -4, 60));
        var enemy = spawned[2].FindInTree<StandingWarrior>()!;
        RunFor(2);
        Assert.InRange(Lost, 1, 3);
        Assert.True(enemy.IsKilled);
    }

    [Fact]
    public void NoTrapKillsACrowdThatHasWon()
    {
        var roller = _game.SpawnInDungeon((nameof(RollerObstacle), new RollerObstacleSpawnData(), 0, 60))[0];
        DungeonLevelManager.Instance.StartLevel();
        DungeonLevelManager.Instance.CompleteGame(true);
        roller.WorldPosition = Crowd.WorldPosition;
        _game.Wait(1);
        Assert.Equal(0, Lost);
    }

    [Theory]
    [InlineData(20, false, 5)]
    [InlineData(20, true, 0)]
    [InlineData(3, true, 0)]
    public void AMinefieldAimsAtTheCrowdAndLeavesTimeToDodge(float triggerDistance, bool dodges, int lost)
    {
        var data = new MinefieldSpawnData { ExplosiveRadius = 2.3f, TriggerDistance = triggerDistance, ExplosionDelay = 0.45f, AlignWithPlayerX = true };
        var field = (Minefield)_game.SpawnInDungeon((nameof(Minefield), data, -3, 24))[0];
        RunFor(0, 2);
        _game.WaitUntil(() => field.IsTriggered);
        Assert.Equal(2, field.WorldPosition.X, 0.01f);
        Assert.True(field.WorldPosition.Z - Crowd.WorldPosition.Z > 7.5f);

        RunFor(3.5f, dodges ? -2 : 2);
        Assert.Equal(lost, Lost);
    }

    [Fact]
    public void AShotBarrelKillsEnemiesInItsRadiusAndATouchedOneNobody()
    {
        var spawned = _game.SpawnInDungeon(
            (nameof(ExplosiveBarrel), new ExplosiveBarrelSpawnData { Health = 10, Radius = 4 }, 0, 60),
            (nameof(DungeonStandingEnemy), new DungeonStandingEnemySpawnData(), 3, 60),
            (nameof(DungeonStandingEnemy), new DungeonStandingEnemySpawnData(), 0, 66),
            (nameof(ExplosiveBarrel), new ExplosiveBarrelSpawnData { Health = 1e9f, Radius = 99 }, 0, 5));
        var enemies = spawned[1..3].ConvertAll(static enemy => enemy.FindInTree<StandingWarrior>()!);
        RunFor(1);
        Assert.False(((ExplosiveBarrel)spawned[3]).IsHittable());

        for (int hit = 0; hit < 3; hit++)
        {
            Assert.DoesNotContain(enemies, static enemy => enemy.IsKilled);
            ((ExplosiveBarrel)spawned[0]).Hit(new HitInfo(4, null));
        }

        Assert.Equal((true, false, 0), (enemies[0].IsKilled, enemies[1].IsKilled, Lost));
    }

    [Fact]
    public void RunningOverAShooterCostsOneWarrior()
    {
        _game.SpawnInDungeon((nameof(DungeonEnemy), new EnemySpawnData { EnemyLevel = 1, EnemyHealth = 99999, Range = 0 }, 0, 8));
        RunFor(2);
        Assert.Equal(1, Lost);
    }

    [Fact]
    public void PlatformGatesHealBreakAndStopAtMaxThenTheWarriorsJoin()
    {
        var platform = (TimeMachineGate)_game.SpawnInDungeon((nameof(TimeMachineGate), new TimeMachineGateSpawnData { WarriorCount = 3 }, 0, 6))[0];
        var gate = platform.CountGate;
        gate.Hit(new HitInfo(gate.MaxHealth * 0.3f, null));
        _game.Wait(1.05f);
        Assert.Equal(0.9f, gate.Health / gate.MaxHealth, 0.001f);

        platform.EvolveGate.Hit(HitInfo.Lethal(null));
        for (int hit = 0; hit < 4; hit++)
        {
            gate.Hit(HitInfo.Lethal(null));
        }

        Assert.True(gate.IsMaxMode);
        Assert.Equal([2, 2, 2, 2, 2], platform.Warriors.Select(static warrior => warrior.Level));

        RunFor(1.5f);
        Assert.Equal(CrowdSize + 5, Crowd.Warriors.Count);
        Assert.False(platform.EvolveGate.IsHittable());
    }

    [Theory]
    [InlineData(3, 2, 5, 2)]
    [InlineData(2, 12, 10, 10)]
    [InlineData(0, 0, 0, 0)]
    public void TheFinishShowsRareKeysFirst(int common, int rare, int shown, int shownRare)
    {
        var platform = _level.Add(new DungeonFinishPlatform { LocalPosition = new Vector3(0, 0, 50) });
        platform.Init(new(common, rare));
        Assert.Equal((shown, shownRare), (platform.Keys.Count, platform.Keys.TakeWhile(static key => key.Name == "key_rare").Count()));
    }

    private void RunFor(float seconds, float x = 0)
    {
        _level.Player.WorldPosition = _level.Player.WorldPosition with { X = x };
        DungeonLevelManager.Instance.StartLevel();
        _game.Wait(seconds);
    }
}
