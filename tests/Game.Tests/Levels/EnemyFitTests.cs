/*
 * Checks how recorded runs of a finished era set the health of the enemies in a level's JSON.
 * ReadFinishedEras turns log lines into runs, EnemyFit learns from them, and Apply rewrites the
 * text that WriteRoad builds, so input and expected output differ in the four health values alone.
 */
using Game.Tools;

namespace Game.Tests.Levels;

public sealed class EnemyFitTests
{
    [Fact]
    public void EnemiesKeepUpWithTheCrowdsOfTheirRoad()
    {
        var runs = MeasuredRun.ReadFinishedEras(
        [
            "day=3 timeline=1 era=4 level=1 upgrades=1/1/1/1/1/1 warriors=20 damage=1000.0 power=300 growth=4.0 rate=2.00",
            "day=4 timeline=1 era=4 level=4 upgrades=9/9/9/9/9/9 warriors=30 damage=16000.0 power=4000 growth=4.0 rate=3.00",
            "day=5 timeline=1 era=5 level=1 upgrades=1/1/1/1/1/1 warriors=20 damage=9.0 power=3 growth=1.0 rate=2.00", // unfinished
        ]).ToList();
        Assert.All(runs, static run => Assert.Equal((1, 4), run.Place));

        var fit = new EnemyFit(share: 0.1f, runs);
        // No run was recorded on level 2. The expected 4000 is the geometric mean of the 1000 and
        // 16000 damage on levels 1 and 4, and a share of 0.1 makes 400 for the duellist.
        Assert.Equal(WriteRoad(70, 200, 400, 32), fit.Apply(WriteRoad(1, 1, 1, 1), level: 2)); // a crowd of 4000
        Assert.Equal(WriteRoad(280, 800, 1600, 130), fit.Apply(WriteRoad(1, 1, 1, 1), level: 9)); // as on level 4
    }

    private static string WriteRoad(int guard, int shooter, int duellist, int runner) => string.Concat(
        """{"SpawnDatas":[""",
        $$"""{"$type":"DungeonStandingEnemySpawnData","position":{"x":0,"y":0,"z":0},"Health":{{guard}}},""",
        $$"""{"$type":"EnemySpawnData","position":{"x":2,"y":0,"z":100},"EnemyHealth":{{shooter}},"CashValue":7},""",
        $$"""{"$type":"DungeonSidestepEnemySpawnData","position":{"x":2,"y":0,"z":100},"Health":{{duellist}}},""",
        $$"""{"$type":"DungeonKamikazeEnemySpawnData","position":{"x":0,"y":0,"z":100},"Health":{{runner}}},""",
        """{"$type":"LevelEndEnemySpawnData","EnemyHealth":10,"position":{"x":0,"y":0,"z":130}}]}""");
}
