using System.Numerics;
using Game.Core;
using Game.Data;
using Game.Levels;
using Game.Levels.Screens;
using Game.Player;
using Game.Ui;

namespace Game.Tests.Player;

public sealed class CrowdTests
{
    [Fact]
    public void FormationPositionsDoNotOverlap()
    {
        using var game = TestGame.WithoutBoot();
        var positions = FormationSettings.Current.Crowd.CalculatePositions();
        Assert.True(positions.Count >= 45);
        for (int i = 0; i < positions.Count; i++)
        {
            Assert.All(positions.Take(i), other => Assert.InRange(Vector3.Distance(positions[i], other), 0.85f, 10));
        }
    }

    [Fact]
    public void AColumnLeavesMoreThanHalfOfTheRoadFree()
    {
        using var game = TestGame.WithoutBoot();
        var positions = FormationSettings.Current.Column.CalculatePositions();
        Assert.True(positions.Count >= 60);
        Assert.All(positions, position => Assert.InRange(position.X, -2, 2));
        Assert.All(positions.Index(), slot => Assert.All(
            positions.Take(slot.Index), other => Assert.True(Vector3.Distance(slot.Item, other) > 0.6f)));
    }

    [Fact]
    public void ALargeCrowdIsDrawnSmallerButTouchesAsMuch()
    {
        using var game = TestGame.OnEmptyRoad();
        game.Wait(0.5f);
        var (size, scale) = (game.Crowd.Warriors[0].WarriorVisualsController.View.Scale, game.Crowd.Warriors[0].LocalScale);
        game.Crowd.ChangeCrowdCount(60);
        game.Wait(0.5f);
        Assert.All(game.Crowd.Warriors, warrior => Assert.InRange(warrior.WarriorVisualsController.View.Scale, 0.5f, 0.75f));
        Assert.All(game.Crowd.Warriors, warrior => Assert.Equal(scale, warrior.LocalScale));
        game.Crowd.ChangeCrowdCount(-60);
        Assert.Equal(size, game.Crowd.Warriors[0].WarriorVisualsController.View.Scale);
    }

    [Theory]
    [InlineData(0, 540, 540)]
    [InlineData(-4, 264, 500)]
    [InlineData(4, 580, 842)]
    public void TheCountStandsBehindTheCrowdBesideTheSkillButtonsAndOnTheScreen(float x, float least, float most)
    {
        using var game = TestGame.OnEmptyRoad();
        game.StartRun();
        game.Player.WorldPosition += new Vector3(x, 0, 0);
        game.Wait(0.1f);
        Assert.InRange(game.Find<CrowdCountLabel>().Position.X, least - 1, most + 1);
    }

    [Fact]
    public void CompanionsAreAsStrongAsTheCrowdAndItsFireRate()
    {
        using var game = TestGame.OnEmptyRoad();
        var stats = game.Crowd.CrowdStatsController;
        float alone = stats.GetCompanionDamageForEra(1);
        game.Crowd.IncreaseWarriorCount(2);
        Assert.Equal(2 * alone, stats.GetCompanionDamageForEra(1), 1e-4f);

        var shooter = game.Player.GetPlayerShooterController();
        var (rate, damage) = (shooter.FireRate, game.Crowd.Warriors[0].WarriorShooterController.BaseDamage);
        game.Player.Upgrade(9 * rate, UpgradeType.FireRate);
        Assert.Equal(20 * alone, stats.GetCompanionDamageForEra(1), 1e-3f);
        Assert.Equal(10 * rate * damage, shooter.FireRate * game.Crowd.Warriors[0].WarriorShooterController.BaseDamage, 1e-3f); // beyond the cap, shots hit harder

        game.Crowd.UpgradeCrowdWarriors(3);
        Assert.InRange(stats.GetCompanionDamageForEra(1), 40 * alone, 60 * alone);
    }

    [Fact]
    public void RingsSplitTheAmountAndArcsFillFromTheCenter()
    {
        Assert.Equal(9, new RadialFormation { Amount = 10, Rings = 3 }.CalculatePositions().Count);
        var arc = new AlternatingArcFormation { AlternateFromCenter = true, Range = new(0, 180) };
        Assert.Equal([90, 0, 180], arc.CalculatePositions(3, 2).Select(position => MathF.Abs(MathF.Round(float.RadiansToDegrees(MathF.Atan2(position.Z, position.X))))));
        Assert.Equal(2, arc.CalculatePositions(1, 2)[0].Z, 1e-4f);
    }

    [Theory]
    [InlineData(-1, 1, 1)]
    [InlineData(2, 3, 3)]
    [InlineData(4, 3, 7)]
    public void WarriorLevelsBeyondTheTableOnlyAddDamage(int index, float health, float damage)
    {
        var types = new WarriorTypeData
        {
            WarriorTypes = [new() { Health = 1, Damage = 1 }, new() { Health = 2, Damage = 2 }, new() { Health = 3, Damage = 3 }],
            WarriorDamageIncreaseAmountPerWarriorUpgradeLevel = 2,
        };
        Assert.Equal((health, damage), (types.GetWarriorType(index).Health, types.GetWarriorTypeDamage(index)));
    }

    [Fact]
    public void TheCrowdReflectsUpgradesAndLosesItsWeakestFirst()
    {
        using var game = TestGame.OnEmptyRoad();
        Assert.Equal([1], game.Crowd.Warriors.Select(warrior => warrior.Level));
        game.PlayerData.AddPeopleLevel = 4;
        game.PlayerData.EvolveLevel = 4;
        PlayerManager.ReportIdleUpgrade();
        Assert.Equal([2, 2, 2, 2], game.Crowd.Warriors.Select(warrior => warrior.Level));
        game.PlayerData.EvolveLevel = 5; // each purchase shows: it promotes every third warrior
        PlayerManager.ReportIdleUpgrade();
        Assert.Equal([3, 2, 2, 3], game.Crowd.Warriors.Select(warrior => warrior.Level));
        game.PlayerData.EvolveLevel = 4;
        PlayerManager.ReportIdleUpgrade();

        game.StartRun();
        game.Crowd.Warriors[1].SetLevel(5);
        game.Crowd.Warriors[2].SetLevel(1);
        game.Crowd.ChangeCrowdCount(2);
        Assert.Equal([2, 5, 1, 2, 5, 5], game.Crowd.Warriors.Select(warrior => warrior.Level));
        game.Crowd.ChangeCrowdCount(-3);
        Assert.Equal([5, 5, 5], game.Crowd.Warriors.Select(warrior => warrior.Level));
    }

    /// <summary>Otherwise evolving would be worth next to nothing late in the game, where time machines train their warriors a lot.</summary>
    [Fact]
    public void EvolvingMakesTrainedWarriorsStrongerByTheSameShare()
    {
        using var game = TestGame.OnEmptyRoad();
        float GetDamage(int training) => game.Crowd.CrowdStatsController.GetDamageAtLevel(game.Player.GetWarriorSpawnLevel() + training, training);
        var (initial, trained) = (GetDamage(0), GetDamage(20));
        Assert.True(trained > 5 * initial);

        game.PlayerData.EvolveLevel = 10;
        PlayerManager.ReportIdleUpgrade();
        Assert.Equal(GetDamage(0) / initial, GetDamage(20) / trained, 1e-3f);
        Assert.True(GetDamage(0) > 2 * initial);
    }

    [Fact]
    public void SurvivorsRegroupFiveMetersAfterTheLastDeath()
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(6);
        game.StartRun();
        game.Wait(0.5f);
        var last = game.Crowd.Warriors[6];
        var position = last.LocalPosition;
        game.Crowd.Warriors[0].Hit(HitInfo.Lethal(null));
        game.Wait(0.5f);
        game.Crowd.Warriors[0].Hit(HitInfo.Lethal(null));
        game.Wait(0.55f); // more than five metres after the first death, less after the second
        Assert.Equal(position, last.LocalPosition);
        game.Wait(1);
        Assert.NotEqual(position, last.LocalPosition);
    }

    [Fact]
    public void ARunEndsOnceHoweverOftenItsLastWarriorDies()
    {
        using var game = TestGame.OnEmptyRoad();
        int ends = 0;
        EventChannels.LevelCompleted.OnValueChanged += _ => ends++;
        game.StartRun();
        game.Wait(0.5f);
        var last = game.Crowd.Warriors[0];
        last.Hit(HitInfo.Lethal(null));
        last.Die(HitInfo.Lethal(null), playFeedback: true);
        game.Player.Kill();
        game.Player.ChangeSection(SectionType.LevelEnd);
        game.Wait(2);

        Assert.Equal((1, 2, State.LevelSuccess), (ends, game.LevelData.currentLevelIndex, UIManager.Instance.CurrentState));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheLastWarriorOfAHardEraSurvivesUntilTheFinishLineAndAReviveDoesNotProtectIt(bool isHero)
    {
        using var game = TestGame.OnEmptyRoad(isHard: true, save: save =>
        {
            if (isHero)
            {
                save.HeroesData.UnlockHero();
            }
        });
        game.SetBalance(CurrencyType.Diamond, 100);
        game.StartRun();
        game.Crowd.IncreaseWarriorCount(1);
        HitAll();
        HitAll();
        Assert.Equal((isHero ? 1 : 0, 1, false), (game.Crowd.Elites.Count, game.Crowd.GetAliveWarriorCount(), game.Player.IsKilled));
        game.Player.ChangeSection(SectionType.LevelEndShooter);
        HitAll();
        Assert.True(game.Player.IsKilled);
        Assert.True(ReviveConfig.Controller.TryBuy());
        Assert.False(game.Player.IsKilled);
        HitAll();
        Assert.Equal((1, true), (game.Crowd.GetAliveWarriorCount(), game.Player.IsKilled));

        void HitAll()
        {
            foreach (var fighter in game.Crowd.Warriors.Concat<WarriorBase>(game.Crowd.Elites).ToList())
            {
                fighter.Hit(HitInfo.Lethal(null));
            }
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheInvincibleWarriorIsRemovedWithTheRestOfTheCrowd(bool isKillingAll)
    {
        using var game = TestGame.OnEmptyRoad(isHard: true);
        game.Crowd.IncreaseWarriorCount(2);
        game.StartRun();
        if (isKillingAll)
        {
            game.Crowd.KillAll(playFeedback: false);
        }
        else
        {
            game.Crowd.DecreaseWarriorCount(3);
        }

        game.Wait(0.1f);
        Assert.Empty(game.Crowd.Children.OfType<Warrior>());
    }
}
