using System.Numerics;
using Game.Levels;
using Game.Player;

namespace Game.Tests.Player;

public sealed class RunnerTests
{
    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void ASwipeMovesTheCrowdEquallyFarAtEveryFrameRate(float framesPerSecond)
    {
        using var game = TestGame.OnEmptyRoad();
        game.StartRun();
        game.Host.Press(new Vector2(540, 700));
        game.Wait(0.1f, framesPerSecond);
        float frames = MathF.Round(0.5f * framesPerSecond);
        for (int i = 1; i <= frames; i++)
        {
            game.Host.Move(new Vector2(540 + 120 * i / frames, 700));
            game.Host.Step(1 / framesPerSecond);
        }

        float x = game.Player.WorldPosition.X;
        Assert.InRange(x, 1.5f, 2.1f);
        game.Host.Release();
        game.Wait(0.3f, framesPerSecond);
        Assert.Equal(x, game.Player.WorldPosition.X, 0.1f);
    }

    [Fact]
    public void TheClickThatBringsTheFocusBackSteersButStartsNoRun()
    {
        using var game = TestGame.OnEmptyRoad();
        var point = new Vector2(440, 1000);
        game.Host.Hold(point);
        game.Host.Release();
        game.Wait(0.1f);
        Assert.False(GameManager.Instance.IsRunning);

        game.StartRun();
        game.Host.Hold(point);
        game.Wait(0.1f);
        Swipe(game, point.X, 200);
        Assert.True(game.Player.WorldPosition.X > 1);
    }

    /// <summary>A hitch or a visit to another window can put the end of one touch and the start of the next into the same frame.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ATouchThatFollowsAnotherAtOnceDoesNotThrowTheCrowd(bool bringsTheFocusBack)
    {
        using var game = TestGame.OnEmptyRoad();
        game.StartRun();
        game.Host.Press(new Vector2(200, 1000));
        game.Wait(0.1f);
        float x = game.Player.WorldPosition.X;
        var next = new Vector2(800, 1000);
        if (bringsTheFocusBack)
        {
            game.Host.Hold(next);
        }
        else
        {
            game.Host.Release();
            game.Host.Press(next);
        }

        game.Wait(0.1f);
        Assert.Equal(x, game.Player.WorldPosition.X);
    }

    [Fact]
    public void TheCrowdIsClampedToTheRoadAndToItsSideOfAWall()
    {
        using var game = TestGame.OnEmptyRoad();
        game.StartRun();
        game.Player.WorldPosition += new Vector3(9, 0, 0);
        game.Player.SetColliderRadius(2);
        game.Wait(0.3f);
        Assert.Equal(2.75f, game.Player.WorldPosition.X, 1e-3f);

        game.Player.SetColliderRadius(1);
        game.Spawn<Wall>(new WallSpawnData { Length = 4, Thickness = 0.5f }, z: game.Player.WorldPosition.Z + 3);
        game.Wait(0.6f);
        Assert.Equal(1.4f, game.Runner.MovementBounds.X, 1e-3f);
        game.Crowd.IncreaseWarriorCount(1); // a crowd that grows stays on its side
        game.Wait(0.25f);
        Assert.Equal(1.4f, game.Runner.MovementBounds.X, 1e-3f);
        game.Wait(1);
        Assert.True(game.Runner.MovementBounds.X < -3);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void ACrowdWiderThanItsLaneStaysOnItsSideOfAWall(int side)
    {
        using var game = TestGame.OnEmptyRoad();
        game.StartRun();
        game.Player.WorldPosition += new Vector3(side, 0, 0);
        game.Player.SetColliderRadius(3);
        game.Spawn<Wall>(new WallSpawnData { Length = 20, Thickness = 0.5f }, z: game.Player.WorldPosition.Z + 4);
        game.Wait(0.6f);
        game.Player.SetColliderRadius(3);
        game.Wait(0.3f);

        Assert.Equal(side * 3.4f, game.Player.WorldPosition.X, 1e-3f);
    }

    private static void Swipe(TestGame game, float fromX, float distance)
    {
        for (int i = 1; i <= 20; i++)
        {
            game.Host.Move(new Vector2(fromX + distance * i / 20, 700));
            game.Host.Step(1 / 60f);
        }
    }

    [Fact]
    public void ARemoteValueMovesTheRoadsEdges()
    {
        var settings = new PlayerMovementSettings();
        settings.InjectRemoteData("""{"bounds":{"x":-4,"y":3},"playerSpeed":9}""");
        Assert.Equal((new Vector2(-4, 3), 9), (settings.data.bounds, settings.data.playerSpeed));
    }

    [Fact]
    public void AConveyorChangesSpeedButNeverMovesAStoppedRunner()
    {
        using var game = TestGame.OnEmptyRoad();
        game.Spawn<Conveyor>(new ConveyorSpawnData(), z: 6);
        game.StartRun();
        game.Wait(0.6f);
        Assert.Equal(12, game.Runner.PlayerVerticalSpeed);
        game.Wait(0.8f);
        Assert.Equal(8, game.Runner.PlayerVerticalSpeed);

        var belt = game.Spawn<Conveyor>(new ConveyorSpawnData { ConveyorType = ConveyorType.Backward }, z: game.Player.WorldPosition.Z);
        game.Wait(0.1f);
        Assert.Equal(4, game.Runner.PlayerVerticalSpeed);
        GameManager.Instance.StopGame();
        float z = game.Player.WorldPosition.Z;
        belt.Exit(game.Player);
        game.Wait(0.5f);
        Assert.Equal(z, game.Player.WorldPosition.Z, 1e-3f);
    }

    [Fact]
    public void ACrowdThatHasShrunkGetsMoreRoomToSteerBehindABelt()
    {
        using var game = TestGame.OnEmptyRoad();
        game.Crowd.IncreaseWarriorCount(30);
        game.StartRun();
        game.Wait(0.3f);
        float limit = game.Runner.MovementBounds.Y;
        game.Crowd.Warriors.Skip(1).ToList().ForEach(static warrior => warrior.Hit(HitInfo.Lethal(null)));
        game.Spawn<Conveyor>(new ConveyorSpawnData(), z: game.Player.WorldPosition.Z + 6);
        game.Wait(2);
        Assert.True(game.Runner.MovementBounds.Y > limit + 0.3f);
    }

    [Theory]
    [InlineData(3, 2)]
    [InlineData(100, 0)]
    public void ABeltSlowsSteeringButNeverTurnsItRound(float slowdown, float distance)
    {
        using var game = TestGame.OnEmptyRoad();
        RoadObjectSettings.Current.Conveyor = new ConveyorData { VerticalSpeedEffect = 0, HorizontalSpeedEffect = slowdown };
        game.StartRun();
        game.Spawn<Conveyor>(new ConveyorSpawnData(), z: 2);
        game.Host.Press(new Vector2(540, 700));
        game.Wait(0.1f);
        Swipe(game, 540, 200);
        Assert.Equal(distance, game.Player.WorldPosition.X, 0.1f);
    }

    [Fact]
    public void OverlappingConveyorsAddUpUntilTheCrowdLeavesOne()
    {
        using var game = TestGame.OnEmptyRoad();
        game.StartRun();
        game.Player.SetColliderRadius(1.5f);
        game.Spawn<Conveyor>(new ConveyorSpawnData { ConveyorType = ConveyorType.Forward }, x: -2.9f, z: 10);
        game.Spawn<Conveyor>(new ConveyorSpawnData { ConveyorType = ConveyorType.Backward }, x: 2.9f, z: 10);
        game.Wait(1);
        Assert.Equal((8, 3), Speeds()); // on both

        game.Player.WorldPosition -= new Vector3(2, 0, 0);
        game.Wait(0.05f);
        Assert.Equal((8, 9), Speeds());

        (float, float) Speeds() => (game.Runner.PlayerVerticalSpeed, game.Runner.PlayerHorizontalSpeed);
    }

    [Fact]
    public void AWallKeepsItsLimitWhenTheWallBeforeItEnds()
    {
        using var game = TestGame.OnEmptyRoad();
        game.StartRun();
        game.Player.WorldPosition += new Vector3(2, 0, 0);
        game.Spawn<Wall>(new WallSpawnData { Length = 4, Thickness = 0.5f }, z: 5);
        game.Spawn<Wall>(new WallSpawnData { Length = 20, Thickness = 0.5f }, z: 8);
        game.Wait(2);
        Assert.True(game.Runner.MovementBounds.X > 1);
    }
}
