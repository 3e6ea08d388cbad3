using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Levels.Screens;
using Game.Pets;
using Game.Player;
using Game.Ui;

namespace Game.Tests.Levels;

public sealed class WaveTests
{
    private static EnemyWaveLevelEndController Wave =>
        (EnemyWaveLevelEndController)GameplayRuntimeConfig.Instance.CurrentEra.EraDifficulty.LevelEndController;

    [Theory]
    [InlineData(3, true)]
    [InlineData(5, false)]
    public void KillingTheWaveDestroysThePortalAndWinsAllButTheLastLevel(int level, bool isWon)
    {
        using var game = TestGame.Start(level, era: 6);
        var enemies = new List<LevelEndEnemyWarrior>();
        game.Level.FindAllInTree(enemies, includeInactive: true);
        Assert.Equal(enemies.Count, Wave.AliveEnemyCount);
        game.StartRun();
        game.Player.ChangeSection(SectionType.LevelEndShooter);
        Assert.Equal(2, game.Runner.PlayerVerticalSpeed);

        var portal = game.Level.FindInTree<EnemyWavePortal>()!;
        Wave.WaveStarted();
        game.Wait(0.1f);
        Assert.Equal((true, $"{enemies.Count}"), (game.Find<EnemiesLeftLabel>().Visible, game.Find<EnemiesLeftLabel>().Text));
        foreach (var enemy in enemies)
        {
            Assert.False(portal.IsExploded);
            enemy.EnableWarrior();
            enemy.Hit(HitInfo.Lethal(null));
            enemy.Hit(HitInfo.Lethal(null));
        }

        Assert.Equal((0, 8), (Wave.AliveEnemyCount, game.Runner.PlayerVerticalSpeed));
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
    public void AWaveEnemyKillsWarriorsByTypeButNeverTheLastOne(LevelEndEnemyType type, int crowd, int left, bool dies)
    {
        using var game = TestGame.OnEmptyRoad(era: 6);
        game.StartRun();
        game.Crowd.IncreaseWarriorCount(crowd - game.Crowd.GetAliveWarriorCount());
        var enemy = game.Level.Add(new LevelEndEnemyWarrior(type) { LocalPosition = new(0, 0, 40) });
        enemy.Setup(1, GameplayRuntimeConfig.Instance.CurrentEra, GameMode.MainGame);
        enemy.Init(100, detectionRange: 10, movementSpeed: 5);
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
        boss.Setup(1, GameplayRuntimeConfig.Instance.CurrentEra, GameMode.MainGame);
        boss.Init(1e9f, detectionRange: 10, movementSpeed: 5);
        boss.EnableWarrior();
        game.WaitUntil(() => game.Player.IsKilled);
        Assert.True(ReviveConfig.Controller.TryBuy());
        boss.Interact(game.Player); // they still touch
        Assert.False(game.Player.IsKilled);
        game.Wait(1);
        Assert.False(game.Player.IsKilled);
        game.WaitUntil(() => game.Player.IsKilled);
    }

    [Fact]
    public void EachGroupOfAWaveShowsOneNumberForWhatIsLeftOfIt()
    {
        using var game = TestGame.OnEmptyRoad(era: 6);
        game.Crowd.IncreaseWarriorCount(20);
        var standard = new[] { -4f, -3.5f, -3, 3 }.Select(x => Add(LevelEndEnemyType.Standard, x)).ToList();
        var bomber = Add(LevelEndEnemyType.Bomber, 3.5f);
        game.StartRun();
        game.WaitUntil(() => ShownNumbers().Any());
        Assert.Equal(["-3", "-4"], ShownNumbers());
        Assert.True(bomber.FindInTree<StrikeLabel>()!.LocalScale.X > 0);

        standard[1].Hit(HitInfo.Lethal(null));
        bomber.Hit(HitInfo.Lethal(null));
        game.Wait(0.3f);
        Assert.Equal(["-2", "-1"], ShownNumbers());

        LevelEndEnemyWarrior Add(LevelEndEnemyType type, float x)
        {
            var enemy = game.Level.Add(new LevelEndEnemyWarrior(type) { LocalPosition = new(x, 0, 50), LocalAngles = new(0, 180, 0) });
            enemy.Setup(1, GameplayRuntimeConfig.Instance.CurrentEra, GameMode.MainGame);
            enemy.Init(1e9f, detectionRange: 10, movementSpeed: 5);
            enemy.Active = true;
            return enemy;
        }

        IEnumerable<string> ShownNumbers() => standard.Append(bomber)
            .Select(static enemy => enemy.FindInTree<StrikeLabel>())
            .Where(static label => label is { LocalScale.X: > 0 })
            .Select(static label => label!.FindInTree<Label>()!.Text);
    }

    [Theory]
    [InlineData(LevelEndEnemyType.Standard, true)]
    [InlineData(LevelEndEnemyType.Boss, false)]
    public void AnInstantKillSparesTheBoss(LevelEndEnemyType type, bool dies)
    {
        using var game = TestGame.OnEmptyRoad(era: 6);
        game.StartRun();
        PetsManager.Instance.BuildStatsController.ReplaceBuildSlotStat(0, RarityQuality.Mythic, StatModification.CreateStatModification(StatType.EnemyInstantKillChance, 1));
        var enemy = game.Level.Add(new LevelEndEnemyWarrior(type) { LocalPosition = new(0, 0, 90) });
        enemy.Setup(1, GameplayRuntimeConfig.Instance.CurrentEra, GameMode.MainGame);
        enemy.Init(100, detectionRange: 10, movementSpeed: 5);
        enemy.EnableWarrior();
        enemy.Hit(new HitInfo(1, null));
        Assert.Equal(dies, enemy.IsKilled);
    }

    /// <summary>A boss who has won before returns weaker.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void EvenAStrongArmyNeedsSecondsForTheBoss(int losses)
    {
        using var game = TestGame.Start(5, era: 6, save: save => save.PlayerData.LostWaves = losses);
        PetsManager.Instance.BuildStatsController.ReplaceBuildSlotStat(0, RarityQuality.Mythic, StatModification.CreateStatModification(StatType.Damage, 1e4f));
        game.StartRun();
        float health = 0;
        LevelEndEnemyWarrior.BossAppeared += (_, full) => health = full;
        var triggers = new List<LevelEndEnemy>();
        game.Level.FindAllInTree(triggers);
        triggers.Find(static trigger => trigger.IsBoss)!.Interact(game.Player);
        float seconds = health / game.Player.GetPlayerShooterController().GetAverageDamagePerSecond();
        Assert.InRange(seconds, losses > 0 ? 1 : 2.5f, losses > 0 ? 4 : 8);
    }

    [Fact]
    public void TheBossBarDisappearsWithTheBoss()
    {
        using var game = TestGame.OnEmptyRoad(era: 6);
        game.StartRun();
        var boss = game.Level.Add(new LevelEndEnemyWarrior(LevelEndEnemyType.Boss) { LocalPosition = new(0, 0, 90) });
        boss.Setup(1, GameplayRuntimeConfig.Instance.CurrentEra, GameMode.MainGame);
        boss.Init(100, detectionRange: 10, movementSpeed: 5);
        boss.EnableWarrior();
        var label = game.Find<BossProgressLabel>();
        boss.Hit(new HitInfo(60, null));
        Assert.True(label.Active);

        boss.Hit(new HitInfo(60, null));
        Assert.False(label.Active);
    }

    [Theory]
    [InlineData(3, true, true, 0, 0, "Level 3 of 5 beaten!", "Next: level 4")]
    [InlineData(4, true, true, 0, 0, "Level 4 of 5 beaten!", "Next: the boss")]
    [InlineData(4, false, false, 20, 0, "Level 4 of 5: portal not reached", "Upgrade, and try level 4 again")]
    [InlineData(4, false, true, 1, 0, "Level 4 of 5: 1 enemy left", "The wave returns weaker. Shoot its bombs from afar!")]
    [InlineData(5, false, false, 20, 0, "Boss not reached", "Upgrade, and try the boss again")]
    [InlineData(5, false, true, 12, 0.855f, "Boss: 14% of its health gone", "The boss returns with fewer men. Upgrade first!")]
    [InlineData(5, false, true, 12, 0.001f, "Boss: 99% of its health gone", "The boss returns with fewer men. Upgrade first!")]
    [InlineData(5, false, true, 2, 0, "Level 5 of 5: 2 enemies left", "The boss returns with fewer men. Upgrade first!")]
    public void TheResultsTellWhatWasBeatenAndWhatIsNext(int level, bool isWon, bool isReached, int enemies, float boss, string result, string next)
    {
        var progress = new WaveProgress(level, 5) { IsWon = isWon, IsReached = isReached, EnemiesLeft = enemies, BossHealth = boss };
        Assert.Equal((result, next), (progress.Result, progress.NextStep));
    }

    [Theory]
    [InlineData(4, false, 20, 0, "The portal is still ahead")]
    [InlineData(5, false, 20, 0, "The boss is still ahead")]
    [InlineData(4, true, 1, 0, "Only 1 enemy left!")]
    [InlineData(4, true, 3, 0, "3 enemies left")]
    [InlineData(5, true, 12, 0.855f, "The boss has 86% of its health left")]
    public void TheReviveOfferNamesWhatIsLeft(int level, bool isReached, int enemies, float boss, string expected) =>
        Assert.Equal(expected, new WaveProgress(level, 5) { IsReached = isReached, EnemiesLeft = enemies, BossHealth = boss }.Remaining);

    [Fact]
    public void ALostBossFightShowsTheDamageDoneInTheReviveOfferAndTheResults()
    {
        using var game = TestGame.Start(5, era: 6);
        game.StartRun();
        SceneObject? boss = null;
        float health = 0;
        LevelEndEnemyWarrior.BossAppeared += (appeared, full) => (boss, health) = (appeared, full);
        var triggers = new List<LevelEndEnemy>();
        game.Level.FindAllInTree(triggers);
        triggers.ForEach(trigger => trigger.Interact(game.Player));
        ((LevelEndEnemyWarrior)boss!).Hit(new HitInfo(health / 4, null));
        GameManager.Instance.PlayerKilled(SectionType.LevelEndShooter);
        game.Wait(1);
        Assert.Contains("The boss has 75% of its health left", game.VisibleTexts);

        game.WaitFor(State.LevelFail);
        game.Wait(1);
        Assert.Contains("Boss: 25% of its health gone", game.VisibleTexts);
    }

    /// <summary>The enemy who kills the last warrior dies with him.</summary>
    [Fact]
    public void TheReviveOfferCountsTheSameEnemiesAsTheCounterBehindIt()
    {
        using var game = TestGame.Start(3, era: 6);
        game.StartRun();
        game.Player.ChangeSection(SectionType.LevelEndShooter);
        Wave.WaveStarted();
        var enemies = new List<LevelEndEnemyWarrior>();
        game.Level.FindAllInTree(enemies, includeInactive: true);
        foreach (var enemy in enemies.TakeWhile(_ => !game.Player.IsKilled))
        {
            enemy.EnableWarrior();
            enemy.Interact(game.Player);
        }

        game.Wait(1);
        Assert.Contains($"{game.Find<EnemiesLeftLabel>().Text} enemies left", game.VisibleTexts);
    }

    [Fact]
    public void TheLastEnemyOfAWaveSparesTheLastWarrior()
    {
        using var game = TestGame.Start(3, era: 6);
        game.StartRun();
        game.Player.ChangeSection(SectionType.LevelEndShooter);
        var enemies = new List<LevelEndEnemyWarrior>();
        game.Level.FindAllInTree(enemies, includeInactive: true);
        enemies.ForEach(static enemy => enemy.EnableWarrior());
        int trades = game.Crowd.GetAliveWarriorCount();
        enemies.SkipLast(trades).ToList().ForEach(static enemy => enemy.Hit(HitInfo.Lethal(null)));
        enemies.TakeLast(trades).ToList().ForEach(enemy => enemy.Interact(game.Player));
        game.WaitFor(State.LevelSuccess);
    }

    [Fact]
    public void AWaveReturnsWeakerEachTimeItHasWonUntilTheLevelIsWon()
    {
        using var game = TestGame.Start(5, era: 6);
        float health = 0;
        LevelEndEnemyWarrior.BossAppeared += (_, full) => health = full;
        int enemies = EnemyWaveLevelEndController.Current!.AliveEnemyCount;
        float first = Play(LevelManager.Instance.LevelFailed);
        Assert.InRange(EnemyWaveLevelEndController.Current!.AliveEnemyCount, 0.85f * enemies, 0.95f * enemies);
        float second = Play(LevelManager.Instance.LevelFailed);
        float third = Play(LevelManager.Instance.LevelCompletedSuccessful);
        float share = GameContent.Current.Balance.RepeatedWaveHealth;
        Assert.InRange(share, 0.7f, 0.95f);
        Assert.Equal(share, second / first, 1e-5f);
        Assert.Equal(share, third / second, 1e-5f);
        Assert.Equal(0, game.PlayerData.LostWaves);

        float Play(Action end)
        {
            game.StartRun();
            var triggers = new List<LevelEndEnemy>();
            game.Level.FindAllInTree(triggers);
            triggers.ForEach(trigger => trigger.Interact(game.Player));
            end();
            var level = game.Level;
            LevelManager.Instance.LoadNextLevel();
            game.WaitUntil(() => game.Level != level && !LevelManager.Instance.IsLoading);
            return health;
        }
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
            member.WarriorShooterController.BaseDamage = 0;
        }

        game.Wait(0.7f); // the crowd is still more than 25 metres away
        Assert.Equal(34, warrior.WorldPosition.Z, 1e-3f);
        game.Wait(2);
        Assert.Equal((true, 2), (warrior.IsKilled, game.Crowd.GetAliveWarriorCount()));
    }
}
