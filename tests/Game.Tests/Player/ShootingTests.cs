using Engine;
using Game.Data;
using Game.Levels;
using Game.Player;
using Game.Tests.Levels;

namespace Game.Tests.Player;

public sealed class ShootingTests
{
    /// <summary>With stutter, every tenth frame takes 100 ms.</summary>
    [Theory]
    [InlineData(30, 1.3f, false)]
    [InlineData(60, 1.3f, false)]
    [InlineData(60, 5, false)]
    [InlineData(144, 1.3f, false)]
    [InlineData(60, 5, true)]
    public void ShotCountMatchesTheFireRateAtEveryFrameRate(float framesPerSecond, float fireRate, bool stutters)
    {
        using var game = TestGame.OnEmptyRoad();
        game.StartRun();
        game.StopMoving();
        game.Player.Upgrade(fireRate - 1, UpgradeType.FireRate);
        var target = game.Level.Add(new TargetDummy(new(10, 4, 0.1f)) { LocalPosition = new(0, 0, 8) });
        game.Wait(2, framesPerSecond);

        int hits = target.Hits;
        double start = Time.Game;
        for (int frame = 1; Time.Game < start + 20; frame++)
        {
            game.Host.Step(stutters && frame % 10 == 0 ? 0.1f : 1 / framesPerSecond);
        }

        Assert.InRange(target.Hits - hits, fireRate * 20 - 1.1f, fireRate * 20 + 1.1f);
    }

    [Theory]
    [InlineData(10)]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void BulletsDoNotTunnelThroughAnApproachingEnemy(float framesPerSecond)
    {
        using var game = TestGame.OnEmptyRoad();
        var enemy = game.Spawn<Enemy>(new EnemySpawnData { EnemyLevel = 1, EnemyHealth = 100 }).FindInTree<EnemyWarrior>()!;
        ForwardRunner.Register(enemy, 12);
        ForwardRunner.Resume();
        for (int i = 0; i < 20; i++)
        {
            Bullet.Template.Take()!.Spawn(new(0, 1, i * 0.31f), 2, BulletType.Stone, null, 1);
        }

        game.Wait(0.8f, framesPerSecond);
        Assert.Equal(80, enemy.Health);
    }

    [Fact]
    public void ABulletHitsOneTargetOnlyAndNoneAfterTheRunStopped()
    {
        using var game = TestGame.OnEmptyRoad();
        var near = game.Level.Add(new TargetDummy(new(2, 4, 1)) { LocalPosition = new(0, 0, 5) });
        var behind = game.Level.Add(new TargetDummy(new(2, 4, 1)) { LocalPosition = new(0, 0, 5.1f) });
        Bullet.Template.Take()!.Spawn(new(0, 1, 0), 1, BulletType.Stone, null, 7);
        game.Wait(0.5f);
        Assert.Equal((7, 0), (near.Damage, behind.Damage));

        Bullet.Template.Take()!.Spawn(new(0, 1, 0), 1, BulletType.Stone, null, 7);
        GameManager.Instance.StopGame();
        game.Wait(0.5f);
        Assert.Equal((2, 7), (near.Hits, near.Damage));
    }

    /// <summary>Chances of 0 and 1 make the roll deterministic.</summary>
    [Theory]
    [InlineData(0, 0, 1, 1)]
    [InlineData(1, 0, 1, 2)]
    [InlineData(1, 1, 1, 3)]
    [InlineData(1, 0, 4, 4)]
    [InlineData(0, 1, 4, 3)]
    public void ShotCountFollowsDoubleAndTripleShotChances(float doubleChance, float tripleChance, int usual, int shots)
    {
        using var game = TestGame.WithoutBoot();
        Assert.Equal(shots, PlayerShootingSettings.GetShotCount(doubleChance, tripleChance, usual));
    }

    [Fact]
    public void GatesAddToTheSavedRateBeforeBonusesMultiplyIt()
    {
        using var game = TestGame.OnEmptyRoad();
        StatsCalculator.Instance.RegisterStatController(new Bonus(StatSourceFlag.Card, StatType.FireRate, 0.3f));
        StatsCalculator.Instance.RegisterStatController(new Bonus(StatSourceFlag.HeroItemBase, StatType.FireRate, 9));
        game.PlayerData.fireRate = 2;
        var shooter = game.Player.GetCrowdController().CrowdStatsController;
        shooter.Upgrade(0.5f, UpgradeType.FireRate);
        shooter.IncreaseMultipliers(damage: 0, fireRate: 0.2f, range: 0);
        Assert.Equal(3.75f, shooter.FireRate, 1e-4f);
        shooter.Upgrade(0.4f, UpgradeType.Range);
        Assert.Equal(PlayerData.DefaultRange + 0.4f, shooter.Range, 1e-4f);
        Assert.Throws<ArgumentOutOfRangeException>(() => shooter.Upgrade(1, UpgradeType.Evolve));
    }
}
