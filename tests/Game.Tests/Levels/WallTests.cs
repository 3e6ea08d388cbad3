using Game.Data;
using Game.Levels;
using Game.Pets;

namespace Game.Tests.Levels;

public sealed class WallTests
{
    private static readonly List<IncreaseByLevelData> _fiveMorePerLayer = [new(0, 100, 5.9f)];

    [Fact]
    public void TheHealthRisesOnFromThePreviousErasLayersAndEachBlockPaysOnce()
    {
        using var game = StartAtWall();
        Assert.Equal([10, 15, 20, 25, 30], game.Wall.Layers.Select(static layer => layer.Hexagons[0].HexHealth));
        Assert.Equal([2, 2, 2, 3, 3], game.Wall.Layers.Select(static layer => layer.Hexagons.Count));
        Assert.Equal([4, 4, 7, 7], game.Wall.Layers.Zip(game.Wall.Layers.Skip(1), static (layer, next) => next.WorldPosition.Z - layer.WorldPosition.Z));

        var block = game.Wall.Layers[4].Hexagons[2];
        block.Hit(new HitInfo(29, null));
        Assert.Equal((false, 0), (block.IsKilled, game.PlayerData.money));
        block.Hit(new HitInfo(0.1f, null));
        block.Hit(new HitInfo(99, null), punchMultiplier: 3);
        Assert.Equal((true, 30), (block.IsKilled, game.PlayerData.money));
        game.Wall.Layers[0].Hexagons[0].Hit(new HitInfo(10, null));
        Assert.Equal(30 + 3, game.PlayerData.money);
        Assert.True(game.Wall.IsAnyLastLayerHexagonKilled);
    }

    [Fact]
    public void ALateBlockPaysBillions()
    {
        using var game = TestGame.Start(timeline: 17, era: 3);
        var block = game.Wall.Layers[^1].Hexagons[0];
        float health = block.HexHealth;
        block.Hit(HitInfo.Lethal(null));
        Assert.Equal(health, game.PlayerData.money);
    }

    [Theory]
    [InlineData(false, 5)]
    [InlineData(true, 2)] // the first and the third layer of the one era, the first of the other
    public void OneBlockOfALayerHoldsADiamond(bool isReduced, int diamonds)
    {
        using var game = StartAtWall(remote: new() { ["level_end_hex_layer_diamond_reduced"] = $"{isReduced}" });
        float before = game.PlayerData.Diamond;
        foreach (var block in game.Wall.Layers.SelectMany(static layer => layer.Hexagons))
        {
            block.Hit(HitInfo.Lethal(null));
        }

        Assert.Equal(diamonds, game.PlayerData.Diamond - before);
    }

    [Theory]
    [InlineData(0.25f, new[] { 7.5f, 11.25f, 15, 18.75f, 22.5f })]
    [InlineData(1.5f, new[] { 0.5f, 0.75f, 1, 1.25f, 1.5f })]
    public void ABonusWeakensAllBlocksButNeverBelowATwentieth(float bonus, float[] healths)
    {
        using var game = StartAtWall();
        PetsManager.Instance.BuildStatsController.ReplaceBuildSlotStat(
            0, RarityQuality.Mythic, StatModification.CreateStatModification(StatType.HexagonWeakeningPercentage, bonus));
        Assert.Equal(healths, game.Wall.Layers.Select(static layer => layer.Hexagons[0].HexHealth));
    }

    [Fact]
    public void TheHighScoreIsTheLayerBeforeTheOneTouchedAndItsMarkerRunsAlong()
    {
        using var game = StartAtWall(static save => save.PlayerData.highScore = 1);
        var layer = game.Wall.Layers[3]; // the current era's first
        var marker = game.Level.FindInTree<HighScoreDisplay>()!;
        Assert.Equal(layer.WorldPosition, marker.WorldPosition);

        game.Wall.Layers[2].Hexagons[0].Interact(game.Player);
        game.Wall.Layers[0].Hexagons[0].Interact(game.Player);
        Assert.Equal(2, game.PlayerData.highScore);

        foreach (var block in game.Wall.Layers.SelectMany(static other => other.Hexagons))
        {
            block.Hit(HitInfo.Lethal(null));
        }

        game.StartRun();
        game.Player.TeleportToFinishLine();
        game.WaitUntil(() => marker.WorldPosition.Z > layer.WorldPosition.Z);
        float distance = marker.WorldPosition.Z - game.Player.WorldPosition.Z;
        game.Wait(0.5f);
        Assert.Equal(distance, marker.WorldPosition.Z - game.Player.WorldPosition.Z, 0.3f);
    }

    [Fact]
    public void ACrowdAtTheWallAllocatesNothing()
    {
        using var game = StartAtWall(health: 1e6f);
        game.StartRun();
        foreach (var warrior in game.Crowd.Warriors)
        {
            warrior.WarriorShooterController.WeaponDefinition = null;
        }

        game.Player.TeleportToFinishLine();
        game.WaitUntil(() => game.Player.SectionType == SectionType.LevelEndShooter);
        game.StopMoving();
        game.Wait(6);

        long before = GC.GetAllocatedBytesForCurrentThread();
        game.Wait(3);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Equal((SectionType.LevelEndShooter, false), (game.Player.SectionType, game.Player.IsKilled));
        Assert.True(game.Wall.Layers[0].Hexagons.Min(static block => block.HexHealth) < 1e6f);
    }

    /// <summary>On an empty road with three layers of the previous era and two of the current one.</summary>
    private static TestGame StartAtWall(Action<Game.App.VaskDB>? save = null, Dictionary<string, string>? remote = null, float health = 10)
    {
        var game = TestGame.Start(era: 2, save: save, remote: remote);
        GameplayRuntimeConfig.GetEraByOffset(-1).LevelEndHexData = new()
        {
            length = 3,
            zOffset = 4,
            hexStartHealth = health,
            useConstantHexReward = true,
            hexReward = 3,
            hexHealthIncreaseConfig = _fiveMorePerLayer,
            hexOffsetsX = [-0.9f, 0.9f],
        };
        GameplayRuntimeConfig.CurrentEra.LevelEndHexData = new()
        {
            length = 2,
            zOffset = 7,
            hexStartHealth = 99,
            hexHealthIncreaseConfig = _fiveMorePerLayer,
            hexOffsetsX = [-3, 0, 3],
        };
        game.GoTo(level: 2, era: 2);
        game.ClearRoad();
        return game;
    }
}
