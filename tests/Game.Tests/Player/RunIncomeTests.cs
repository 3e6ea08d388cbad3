using Game.Data;
using Game.Levels;
using Game.Player;

namespace Game.Tests.Player;

public sealed class RunIncomeTests
{
    private static float Income => CurrencyManager.Instance.GetIncomeMultiplier(CurrencyType.Coin);

    [Fact]
    public void WhoeverFallsOnTheRoadTakesAShareOfTheIncomeAlong()
    {
        using var game = TestGame.OnEmptyRoad();
        game.StartRun();
        game.Crowd.IncreaseWarriorCount(10 - game.Crowd.GetAliveWarriorCount());
        float initial = Income;
        Kill(game, 4);
        Assert.Equal(0.6f * initial, Income, 0.001f);

        game.Player.Upgrade(0.5f * Income, UpgradeType.Income);
        Assert.Equal(0.9f * initial, Income, 0.001f);
        Assert.Equal(-0.1f, game.Player.Income.Gain, 0.001f);

        game.Crowd.IncreaseWarriorCount(10);
        game.Wait(0.1f);
        Assert.Equal(1.2f * initial, Income, 0.001f);

        StatsCalculator.Instance.OnAnySourceStatChanged(new(0, StatType.Income, StatSourceFlag.All)); // a boost ends
        Assert.Equal(1.2f * initial, Income, 0.001f);

        game.Player.TeleportToFinishLine();
        game.WaitUntil(() => game.Player.SectionType == SectionType.LevelEndShooter);
        Kill(game, 8);
        Assert.Equal(1.2f * initial, Income, 0.001f);
    }

    private static void Kill(TestGame game, int count)
    {
        game.Crowd.ChangeCrowdCount(-count);
        game.Wait(0.1f);
    }
}
