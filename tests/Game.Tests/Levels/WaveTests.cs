using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Pets;
using Game.Player;
using Game.Screens;
using Game.Ui;

namespace Game.Tests.Levels;

public sealed class WaveTests
{
    [Theory]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public void KillingTheWaveDestroysThePortalAndWinsAllButTheLastLevel(int level, bool isWon)
    {
        using var game = TestGame.Start(level, era: 6);
        var enemies = new List<LevelEndEnemyWarrior>();
        game.Level.FindAllInTree(enemies, includeInactive: true);
        var wave = game.Level.FindInTree<EnemyWaveLevelEndController>()!;
        Assert.Equal(enemies.Count, wave.AliveEnemyCount);
        game.StartRun();
        game.Player.ChangeSection(SectionType.LevelEndShooter);
        Assert.Equal(2, game.Runner.PlayerVerticalSpeed);

        var portal = game.Level.FindInTree<EnemyWavePortal>()!;
        foreach (var enemy in enemies)
        {
            Assert.False(portal.IsExploded);
            enemy.EnableWarrior();
            enemy.Hit(HitInfo.Lethal(null));
            enemy.Hit(HitInfo.Lethal(null));
        }

        Assert.Equal((0, 8), (wave.AliveEnemyCount, game.Runner.PlayerVerticalSpeed));
        game.Wait(0.3f);
        Assert.Equal((true, !isWon), (portal.IsExploded, GameManager.Instance.IsRunning));
        game.Wait(1.1f);
        Assert.Equal(isWon ? State.LevelSuccess : State.InGame, UIManager.Instance.CurrentState);
    }

    [Theory]
    [InlineData(LevelEndEnemyType.Standard, 5, 4, true)]
    [InlineData(LevelEndEnemyType.Bomber, 5, 2, true)]
    [InlineData(LevelEndEnemyType.Bomber, 2, 1, true)]
    [InlineData(LevelEndEnemyType.Boss, 5, 1, false)]
    public void AWaveEnemyKillsWarriorsByType(LevelEndEnemyType type, int crowd, int left, bool dies)
    {
        using var game = TestGame.OnEmptyRoad(era: 6);
        game.StartRun();
        game.Crowd.IncreaseWarriorCount(crowd - game.Crowd.GetAliveWarriorCount());
        var enemy = game.Level.Add(new LevelEndEnemyWarrior(type) { LocalPosition = new(0, 0, 40) });
        enemy.Setup(1, GameplayRuntimeConfig.CurrentEra, GameMode.MainGame);
        enemy.Init(100);
        enemy.EnableWarrior();
        enemy.Interact(game.Player);
        Assert.Equal((left, dies), (game.Crowd.GetAliveWarriorCount(), enemy.IsKilled));
    }

    [Fact]
    public void TheBossSparesARevivedCrowdUntilItHasFallenBack()
    {
        using var game = TestGame.OnEmptyRoad(era: 6);
        game.SetBalance(CurrencyType.Diamond, 100);
        game.StartRun();
        game.Player.ChangeSection(SectionType.LevelEndShooter);
        var boss = game.Level.Add(new LevelEndEnemyWarrior(LevelEndEnemyType.Boss) { LocalPosition = new(0, 0, 30) });
        boss.Setup(1, GameplayRuntimeConfig.CurrentEra, GameMode.MainGame);
        boss.Init(1e9f);
        boss.EnableWarrior();
        game.WaitUntil(() => game.Player.IsKilled);
        Assert.True(ReviveController.Current.TryBuy());
        boss.Interact(game.Player); // they still touch
        Assert.False(game.Player.IsKilled);
        game.Wait(1);
        Assert.False(game.Player.IsKilled);
        game.WaitUntil(() => game.Player.IsKilled);
    }

    /// <summary>Neither upgrades nor defeats change it.</summary>
    [Fact]
    public void AWaveIsAsStrongAsItsRecordSays()
    {
        using var game = TestGame.Start(2, era: 6);
        var healths = GetHealths();
        game.StartRun();
        LevelManager.Instance.LevelFailed();
        PetsManager.Instance.BuildStatsController.ReplaceBuildSlotStat(0, RarityQuality.Mythic, StatModification.CreateStatModification(StatType.Damage, 1e4f));
        game.GoTo(2, era: 6);
        game.StartRun();
        var triggers = new List<LevelEndEnemy>();
        game.Level.FindAllInTree(triggers);
        triggers.ForEach(trigger => trigger.Interact(game.Player));
        Assert.Equal(healths, GetHealths());

        List<float> GetHealths()
        {
            var enemies = new List<LevelEndEnemyWarrior>();
            game.Level.FindAllInTree(enemies, includeInactive: true);
            return enemies.ConvertAll(static enemy => enemy.Health);
        }
    }

    [Fact]
    public void TheBossBarDisappearsWithTheBoss()
    {
        using var game = TestGame.OnEmptyRoad(era: 6);
        game.StartRun();
        var boss = game.Level.Add(new LevelEndEnemyWarrior(LevelEndEnemyType.Boss) { LocalPosition = new(0, 0, 90) });
        boss.Setup(1, GameplayRuntimeConfig.CurrentEra, GameMode.MainGame);
        boss.Init(100);
        boss.EnableWarrior();
        var label = game.Find<BossProgressLabel>();
        boss.Hit(new HitInfo(60, null));
        Assert.True(label.Active);

        boss.Hit(new HitInfo(60, null));
        Assert.False(label.Active);
    }

    [Fact]
    public void AWaveThatEndedWhileThePlayerWasDeadEndsAfterTheRevive()
    {
        using var game = TestGame.Start(3, era: 6);
        var enemies = new List<LevelEndEnemyWarrior>();
        game.Level.FindAllInTree(enemies, includeInactive: true);
        game.StartRun();
        game.Player.ChangeSection(SectionType.LevelEndShooter);
        game.Player.Kill();
        foreach (var enemy in enemies)
        {
            enemy.EnableWarrior();
            enemy.Hit(HitInfo.Lethal(null));
        }

        var portal = game.Level.FindInTree<EnemyWavePortal>()!;
        game.Wait(0.3f);
        Assert.False(portal.IsExploded);

        GameManager.Instance.ContinueGame();
        game.Wait(0.3f);
        Assert.True(portal.IsExploded);
    }

    [Fact]
    public void TeleportingToTheFinishLineStillCrossesIt()
    {
        using var game = TestGame.Start(3, era: 6);
        game.StartRun();
        game.Player.TeleportToFinishLine();
        game.Wait(0.6f);
        Assert.Equal(SectionType.LevelEndShooter, game.Player.SectionType);
    }

    [Fact]
    public void AKamikazeRunsAtTheCrowdOnceItIsNear()
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(4);
        var warrior = game.Spawn<KamikazeEnemy>(new DungeonKamikazeEnemySpawnData { KamikazeType = KamikazeType.Bomber }, x: 3, z: 34).FindInTree<KamikazeWarrior>()!;
        game.StartRun();
        foreach (var member in game.Crowd.Warriors)
        {
            member.WarriorShooterController.WeaponDefinition = null;
        }

        game.Wait(0.7f); // the crowd is still more than 25 metres away
        Assert.Equal(34, warrior.WorldPosition.Z, 1e-3f);
        game.Wait(2);
        Assert.Equal((true, 2), (warrior.IsKilled, game.Crowd.GetAliveWarriorCount()));
    }
}
