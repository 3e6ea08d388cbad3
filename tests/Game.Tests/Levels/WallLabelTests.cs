using System.Numerics;
using Engine;
using Game.Levels;
using Game.Levels.Screens;
using Game.Player;

namespace Game.Tests.Levels;

public sealed class WallLabelTests
{
    [Theory]
    [InlineData(4, 3, "2 to a new best")]
    [InlineData(4, 6, "New best! +2")]
    [InlineData(0, 6, "")]
    [InlineData(0, -2, "2 to the portal!")]
    public void TheNextGoalAtTheWallIsCountedDown(int highScore, int broken, string text)
    {
        using var game = TestGame.OnEmptyRoad(save: save => save.PlayerData.highScore = highScore);
        game.StartRun();
        game.Wait(0.1f);
        foreach (var layer in broken > 0 ? game.Wall.Layers.Take(broken) : game.Wall.Layers.SkipLast(-broken))
        {
            layer.Hexagons[1].Hit(new HitInfo(1e9f, null));
        }

        game.Wait(0.1f);
        Assert.Equal(text, game.Find<WallGoalLabel>().Text);
    }

    [Theory]
    [InlineData(3, 0, 1, "New layers pay x3 coins")]
    [InlineData(3, 0, 0, "")] // in the era's first run, none does
    [InlineData(3, 4, 1, "")]
    [InlineData(3000, 4, 0, "Your coins come along")]
    public void TheFirstWallsTellWhatALaneDecides(float fireRate, int seen, int highScore, string text)
    {
        using var game = TestGame.OnEmptyRoad(save: save => save.PlayerData.highScore = highScore);
        Preferences.Set("hints_record", seen);
        game.StartRun();
        game.Player.Upgrade(fireRate, UpgradeType.FireRate);
        game.Player.TeleportToFinishLine();
        game.Player.WorldPosition -= new Vector3(0, 0, 30);
        game.Wait(0.5f);
        Assert.Equal("", game.Find<LaneHintLabel>().Text);
        game.WaitUntil(() => game.Wall.Layers[0].WorldPosition.Z - game.Player.WorldPosition.Z < 38);
        Assert.Equal(text, game.Find<LaneHintLabel>().Text);
    }

    [Fact]
    public void APlayerLearnsAtHisFirstWallsThatHeChoosesALaneAgain()
    {
        using var game = TestGame.OnEmptyRoad(era: 2);
        game.Crowd.IncreaseWarriorCount(60);
        game.StartRun();
        game.Player.TeleportToFinishLine();
        game.Wall.StageAhead!.Layers.ForEach(static layer => layer.Hexagons[1].Hit(HitInfo.Lethal(null)));
        game.WaitUntil(() => game.Wall.StageAhead!.Previous != null);
        game.Wait(1);
        Assert.Equal("The lanes have changed places", game.Find<LaneHintLabel>().Text);
    }

    [Theory]
    [InlineData(0, "Then: what you can still earn")]
    [InlineData(4, "New layers pay x3 coins")]
    public void WhereALaneTakesWarriorsAPlayerLearnsWhatTheyAreWorth(int seen, string text)
    {
        using var game = TestGame.OnEmptyRoad(era: 3, save: static save => (save.LevelData.globalLevelIndex, save.PlayerData.highScore) = (10, 1));
        Preferences.Set("hints_saving", seen);
        game.Crowd.IncreaseWarriorCount(60);
        game.StartRun();
        game.Player.Upgrade(30, UpgradeType.FireRate);
        game.Player.TeleportToFinishLine();
        game.WaitUntil(() => game.Wall.Layers[0].WorldPosition.Z - game.Player.WorldPosition.Z < 38);
        game.Wait(0.1f);
        Assert.Equal(text, game.Find<LaneHintLabel>().Text);
    }

    [Fact]
    public void AFallenCrowdLearnsHowMuchOfTheNextLayerItBroke()
    {
        using var game = TestGame.OnEmptyRoad(era: 2, save: save => save.PlayerData.highScore = 6);
        game.StartRun();
        foreach (var layer in game.Wall.Layers.Take(4))
        {
            layer.Hexagons[1].Hit(new HitInfo(1e9f, null));
        }

        var next = game.Wall.Layers[4].Hexagons[1];
        next.Hit(new HitInfo(next.HexHealth * 0.7f, null));
        game.Player.Kill();
        game.Wait(0.1f);
        Assert.Equal("Layer 5: 70% broken", game.Find<WallGoalLabel>().Text);
    }
}
