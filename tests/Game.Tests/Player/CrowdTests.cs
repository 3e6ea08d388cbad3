using System.Numerics;
using Engine;

namespace Game.Tests;

public sealed class CrowdTests
{
    [Fact]
    public void StandsInRingsWhereNobodyStandsInAnother()
    {
        using var run = new DataRun();
        var places = FormationSettings.Instance.Crowd.CalculatePositions();
        Assert.True(places.Count >= 45);
        for (int i = 0; i < places.Count; i++)
        {
            Assert.All(places.Take(i), other => Assert.InRange(Vector3.Distance(places[i], other), 0.85f, 10));
        }
    }

    [Fact]
    public void SharesAmountAmongRingsAndFillsArcsFromTheirMiddle()
    {
        Assert.Equal(9, new RadialFormation { Amount = 10, Rings = 3 }.CalculatePositions().Count);
        var arc = new AlternatingArcFormation { AlternateFromCenter = true, Range = new(0, 180) };
        Assert.Equal([90, 0, 180], arc.CalculatePositions(3, 2).Select(place => MathF.Abs(MathF.Round(float.RadiansToDegrees(MathF.Atan2(place.Z, place.X))))));
        Assert.Equal(2, arc.CalculatePositions(1, 2)[0].Z, 1e-4f);
    }

    [Theory]
    [InlineData(-1, 1, 1)]
    [InlineData(2, 3, 3)]
    [InlineData(4, 3, 7)]
    public void BeyondTheTableOnlyTheDamageGrows(int index, float health, float damage)
    {
        var types = new WarriorTypeData
        {
            WarriorTypes = [new() { Health = 1, Damage = 1 }, new() { Health = 2, Damage = 2 }, new() { Health = 3, Damage = 3 }],
            WarriorDamageIncreaseAmountPerWarriorUpgradeLevel = 2,
        };
        Assert.Equal((health, damage), (types.GetWarriorType(index).Health, types.GetWarriorTypeDamage(index)));
    }

    [Fact]
    public void FollowsTheBoughtUpgradesAndLosesItsWeakest()
    {
        using var game = new RunGame();
        Assert.Equal([1], game.Crowd.Warriors.Select(warrior => warrior.Level));
        (game.Saved.AddPeopleLevel, game.Saved.EvolveLevel) = (4, 4);
        PlayerManager.OnPlayerIdleUpgraded!();
        Assert.Equal([2, 2, 2, 2], game.Crowd.Warriors.Select(warrior => warrior.Level));

        game.Start();
        game.Crowd.Warriors[1].SetLevel(5);
        game.Crowd.Warriors[2].SetLevel(1);
        game.Crowd.ChangeCrowdCount(2);
        Assert.Equal([2, 5, 1, 2, 5, 5], game.Crowd.Warriors.Select(warrior => warrior.Level));
        game.Crowd.ChangeCrowdCount(-3);
        Assert.Equal([5, 5, 5], game.Crowd.Warriors.Select(warrior => warrior.Level));
    }

    [Fact]
    public void SurvivorsCloseRanksFiveMetresAfterTheLastDeath()
    {
        using var game = new RunGame();
        game.Crowd.IncreaseWarriorCount(6);
        game.Start();
        game.Run(0.5f);
        var last = game.Crowd.Warriors[6];
        var place = last.LocalPosition;
        game.Crowd.Warriors[0].Hit(HitInfo.Deadly(null));
        game.Run(0.5f);
        game.Crowd.Warriors[0].Hit(HitInfo.Deadly(null));
        game.Run(0.55f); // more than five metres after the first death, less after the second
        Assert.Equal(place, last.LocalPosition);
        game.Run(1);
        Assert.NotEqual(place, last.LocalPosition);
    }

    [Fact]
    public void ARunEndsOnceHoweverOftenItsLastWarriorDies()
    {
        using var game = new RunGame();
        int ends = 0;
        EventChannels.LevelCompleted.OnValueChanged += _ => ends++;
        game.Start();
        game.Run(0.5f);
        var last = game.Crowd.Warriors[0];
        last.Hit(HitInfo.Deadly(null));
        last.Die(HitInfo.Deadly(null), playFeedback: true);
        game.Player.Kill();
        game.Player.ChangeSection(SectionType.LevelEnd);
        game.Run(2);

        Assert.Equal((1, 2, State.LevelSuccess), (ends, game.Progress.currentLevelIndex, UIManager.Instance.CurrentState));
    }

    [Fact]
    public void TheLastWarriorOfAHardEraSurvivesUntilTheFinishLine()
    {
        using var game = new RunGame(isHard: true);
        game.Start();
        game.Crowd.IncreaseWarriorCount(1);
        game.Crowd.Warriors[1].Hit(HitInfo.Deadly(null));
        game.Crowd.Warriors[0].Hit(HitInfo.Deadly(null));
        Assert.Equal((1, false), (game.Crowd.GetAliveWarriorCount(), game.Player.IsKilled));
        game.Player.ChangeSection(SectionType.LevelEndShooter);
        game.Crowd.Warriors[0].Hit(HitInfo.Deadly(null));
        Assert.True(game.Player.IsKilled);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhoCannotDieLeavesWithTheOthers(bool isKillingAll)
    {
        using var game = new RunGame(isHard: true);
        game.Crowd.IncreaseWarriorCount(2);
        game.Start();
        if (isKillingAll)
        {
            game.Crowd.KillAll(playFeedback: false);
        }
        else
        {
            game.Crowd.DecreaseWarriorCount(3);
        }

        game.Run(0.1f);
        Assert.Empty(game.Crowd.Children.OfType<Warrior>());
    }
}
