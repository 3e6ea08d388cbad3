using System.Numerics;
using Engine;
using Game.Data;
using Game.Levels;
using Game.Modes;
using Game.Modes.Screens;
using Game.Screens;
using Game.Tools;

namespace Game.Tests.Modes;

public sealed class DungeonTests
{
    [Theory]
    [InlineData(0, 0, 0, 1, 1, 0)]
    [InlineData(1, 2, 2, 0, 2, 1)]
    public void ReachingTheFinishWinsOnceAndPaysOnce(int dungeonIndex, int level, int nextDungeon, int nextLevel, int commonKeys, int rareKeys)
    {
        using var game = TestGame.Start(save: save => (save.LevelData.DungeonIndex, save.LevelData.DungeonLevelIndex) = (dungeonIndex, level));
        var dungeon = game.EnterDungeon();
        game.Tap("TAP TO START");
        dungeon.Player.WorldPosition = dungeon.FinishPlatform.WorldPosition - new Vector3(0, 0, 4);
        game.WaitUntil(() => ChallengeRun.Current!.HasEnded, timeout: 1);
        dungeon.Player.Kill();
        game.LeaveEndPanel();

        Assert.Equal(
            ["dungeon_entered", "dungeon_level_completed", .. nextLevel == 0 ? ["dungeon_completed"] : Array.Empty<string>()],
            SentEvent.All().Select(static sent => sent.Name).Where(static name => name.StartsWith("dungeon_", StringComparison.Ordinal)));
        game.RestartAfterKill();
        Assert.Equal((nextDungeon, nextLevel), (game.LevelData.DungeonIndex, game.LevelData.DungeonLevelIndex));
        Assert.Equal((2, commonKeys, rareKeys), (game.Balance(CurrencyType.DungeonTicket), game.Balance(CurrencyType.CommonKey), game.Balance(CurrencyType.RareKey)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALostOrInterruptedLevelCostsNothing(bool isKilledMidLevel)
    {
        using var game = TestGame.Start();
        var dungeon = game.EnterDungeon();
        game.Tap("TAP TO START");
        game.Wait(1);
        if (isKilledMidLevel)
        {
            game.RestartAfterKill();
        }
        else
        {
            dungeon.Player.GetCrowdController().Warriors[0].Hit(HitInfo.Lethal(null));
            DungeonLevelManager.Instance.CompleteGame(true);
            game.LeaveEndPanel();
            Assert.Equal("dungeon_failed", SentEvent.All().Last(static sent => sent.Name.StartsWith("dungeon_", StringComparison.Ordinal)).Name);
        }

        Assert.Equal((0, 3, 0), (game.LevelData.DungeonLevelIndex, game.Balance(CurrencyType.DungeonTicket), game.Balance(CurrencyType.CommonKey)));
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 3)]
    public void TheRemoteMultiplierFollowsTheDungeonsNumber(bool isOn, float multiplier)
    {
        string record = $$"""{"UseDifficultyMultiplier":{{(isOn ? "true" : "false")}},"DifficultyMultipliers":[{"minLevel":0,"maxLevel":99,"value":1}]}""";
        using var game = TestGame.Start(save: static save => save.LevelData.DungeonIndex = 2, remote: new() { ["dungeon_difficulty_multiplier"] = record });
        var level = game.EnterDungeon();
        var file = LevelFiles.Read("Levels/Dungeon_3/Level-1").SpawnDatas;
        float health = file.OfType<ContactEnemySpawnData>().First().Health;
        Assert.Equal(health * multiplier, level.FindInTree<StandingWarrior>()!.Health);
    }

    [Fact]
    public void AnEnemysHealthMayBeAFraction()
    {
        var enemy = FlatJson.Read<DungeonStandingEnemySpawnData>("""{"Health":12.5}""");
        enemy.MultiplyHealth(1.5f);
        Assert.Equal(18.75f, enemy.Health);
    }

    /// <summary>"v" is a completed level and "*" marks the current one.</summary>
    [Theory]
    [InlineData(0, 1, "v 2* 3 1 2")]
    [InlineData(2, 0, "v v 1* 2 3")]
    [InlineData(2, 2, "v v 3* 1 2")]
    [InlineData(5, 2, "v v v v 3*")]
    public void TheStripRunsOnIntoTheNeighbouringDungeons(int dungeon, int level, string strip)
    {
        using var game = TestGame.Start(timeline: 2, save: save => (save.LevelData.DungeonIndex, save.LevelData.DungeonLevelIndex) = (dungeon, level));
        var opening = Host.Current.Run(AutoNavigator.GoTo(NavigationState.Dungeon));
        game.WaitUntil(() => opening.IsDone);
        Assert.Equal(strip, string.Join(' ', game.Find<DungeonTab>().Cells.Select(static cell => cell.Status switch
        {
            EraProgressStatus.Completed => "v",
            EraProgressStatus.Current => $"{cell.Level}*",
            _ => $"{cell.Level}",
        })));
    }
}
