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
        Assert.Equal(80, enemy.GetMaxHealth());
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

    [Theory]
    [InlineData(0)]
    [InlineData(0.4f)]
    public void TheRangeLineRunsWhereTheShotsEnd(float gain)
    {
        using var game = TestGame.OnEmptyRoad();
        game.StartRun();
        game.Player.Upgrade(gain, UpgradeType.Range);
        game.Wait(2);
        float end = game.Find<RangeLine>().LocalPosition.Z;
        var within = game.Player.Add(new TargetDummy(new(4, 4, 0.1f)) { LocalPosition = new(0, 0, end - 1) });
        game.Wait(2);
        Assert.True(within.Hits > 0);

        within.Destroy();
        var beyond = game.Player.Add(new TargetDummy(new(4, 4, 0.1f)) { LocalPosition = new(0, 0, end + 2) });
        game.Wait(2);
        Assert.Equal(0, beyond.Hits);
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
        var shooter = game.Player.GetPlayerShooterController();
        shooter.Upgrade(0.5f, UpgradeType.FireRate);
        shooter.IncreaseFireRateMultiplier(0.2f);
        Assert.Equal(3.75f, shooter.FireRate, 1e-4f);
        Assert.Throws<ArgumentOutOfRangeException>(() => shooter.Upgrade(1, UpgradeType.Evolve));
    }

    [Theory]
    [InlineData(0.8f, 1.2f)]
    [InlineData(0.8f, 4)]
    [InlineData(3, 1.5f)]
    public void ARangeGateLengthensTheShotsInEveryEra(float savedRange, float factor)
    {
        using var game = TestGame.OnEmptyRoad();
        game.PlayerData.range = savedRange;
        var shooter = game.Player.GetPlayerShooterController();
        shooter.RefreshAttributes();
        var (range, damage) = (shooter.Range, GetDamage());
        shooter.Upgrade((factor - 1) * savedRange, UpgradeType.Range);
        Assert.Equal(MathF.Min(factor * range, shooter.ShootingSettings.MaxRange), shooter.Range, 1e-3f);
        Assert.Equal(factor, GetDamage() / damage * MathF.Cbrt(shooter.Range / range), 1e-3f);

        float GetDamage() => game.Crowd.Warriors[0].WarriorShooterController.BaseDamage;
    }

    private sealed class Bonus(StatSourceFlag source, StatType type, float value) : BaseStatsController
    {
        public override StatSourceFlag StatSourceFlag => source;

        public override float GetStat(StatType statType) => statType == type ? value : 0;
    }
}
