using Engine;
using Game.Levels;
using Game.Modes;
using Game.Tools;

namespace Game.Tests.Modes;

/// <summary>The shipped levels of the side modes, played by armies of different strength.</summary>
public sealed class PreparationTests(ITestOutputHelper output)
{
    /// <summary>The damage bonus that a player has who spends each day's tickets, by battle and by dungeon.</summary>
    private static readonly float[] _battleBonuses = [1, 6, 30, 60, 100], _dungeonBonuses = [0, 4, 25, 45, 70, 100];

    [Theory]
    [InlineData(true, Steering.Best, 24, 25)]
    [InlineData(true, Steering.None, 0, 12)]
    [InlineData(false, Steering.Best, 0, 4)]
    public void BattlesAreWonByThePrepared(bool isPrepared, Steering steering, int minWins, int maxWins) =>
        Assert.InRange(CountWins(isPrepared, steering, _battleBonuses, levels: 5, static (game, battle, level) =>
        {
            game.EnterBattle(battle, level);
            return new BattleBot();
        }), minWins, maxWins);

    [Theory]
    [InlineData(true, Steering.Best, 17, 18)]
    [InlineData(true, Steering.None, 0, 5)]
    [InlineData(false, Steering.Best, 0, 3)]
    public void DungeonsAreWonByThePrepared(bool isPrepared, Steering steering, int minWins, int maxWins) =>
        Assert.InRange(CountWins(isPrepared, steering, _dungeonBonuses, levels: 3, static (game, dungeon, level) =>
        {
            (game.LevelData.DungeonIndex, game.LevelData.DungeonLevelIndex) = (dungeon, level);
            game.EnterDungeon();
            return new DungeonBot();
        }), minWins, maxWins);

    [Theory]
    [InlineData(0, 1, true)]
    [InlineData(0, 20, false)]
    [InlineData(80, 20, true)]
    [InlineData(80, 100, false)]
    public void ATowersFloorAsksForItsStrength(float bonus, int floor, bool isWon)
    {
        using var game = TestGame.Start(timeline: 2, save: Army.Gather);
        game.LevelData.TowerFloorIndex = floor - 1;
        Army.Train(bonus);
        var tower = game.EnterTower();
        tower.StartLevel();
        game.WaitUntil(() => tower.ChallengeRun.HasEnded, timeout: 18);
        Assert.Equal(isWon, tower.ChallengeRun.IsWon);
    }

    [Fact]
    public void NoOpponentGrowsWithThePlayer()
    {
        Assert.Equal(Measure(timeline: 1, bonus: 0), Measure(timeline: 4, bonus: 100));

        static (float, float, float) Measure(int timeline, float bonus)
        {
            using var game = TestGame.Start(timeline: timeline, era: 2, save: Army.Gather);
            Army.Train(bonus);
            return (
                game.EnterBattle().FindAll<BattleEnemyWarrior>().Sum(static enemy => enemy.Health),
                game.EnterDungeon().FindInTree<StandingWarrior>()!.Health,
                game.EnterTower().Boss.MaxHealth);
        }
    }

    private int CountWins(bool isPrepared, Steering steering, float[] bonuses, int levels, Func<TestGame, int, int, ChallengeBot> enter)
    {
        int wins = 0;
        for (int i = 0; i < bonuses.Length; i++)
        {
            using var game = TestGame.Start(timeline: 2, save: isPrepared ? Army.Gather : null);
            Army.Train(isPrepared ? bonuses[i] : 0);
            Bot.Begin(output.WriteLine);
            Bot.Steering = steering;
            for (int level = 0; level < levels; level++)
            {
                var bot = enter(game, i, level);
                var run = ChallengeRun.Current!;
                var playing = Host.Current.Run(bot.Follow());
                game.WaitUntil(() => playing.IsDone, timeout: 120);
                wins += run.IsWon ? 1 : 0;
            }
        }

        return wins;
    }
}
