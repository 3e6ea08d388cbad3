/*
 * Presses, moves and releases the pointer over an object with a Dragger in a running level, and
 * compares positions on the screen while dragging and in the world afterwards.
 */
using System.Numerics;
using Engine;
using Game.Extras;
using Game.Levels;

namespace Game.Tests.Extras;

public sealed class DraggerTests
{
    [Fact]
    public void ADraggedObjectFollowsThePointerAndSnapsBack()
    {
        using var game = TestGame.OnEmptyRoad();
        game.StartRun();
        game.Wait(1);
        // Player and camera must stand still, or the projected screen points would go stale
        // between the steps.
        game.StopMoving();
        var obj = game.Level.Add(new SceneObject { Layer = Layers.Trigger, Components = [new SphereCollider { Radius = 0.5f }, new Dragger()] });
        var start = obj.WorldPosition = game.Player.WorldPosition + new Vector3(0, 0, 5);
        game.Wait(1); // the camera has come to rest
        game.Host.Press(Camera.Main!.ToScreen(start));
        game.Wait(0.1f);
        var target = Camera.Main.ToScreen(start) + new Vector2(100, 50);
        game.Host.Move(target);
        game.Wait(0.1f);
        // Compared in screen space with a tolerance of one unit.
        Assert.True(Vector2.Distance(target, Camera.Main.ToScreen(obj.WorldPosition)) < 1);
        game.Host.Release();
        game.Wait(0.1f);
        Assert.Equal(start, obj.WorldPosition);
    }
}
