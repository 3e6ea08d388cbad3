/*
 * Checks how a Camera maps between world and screen, and how the host blends from one camera to
 * the next. Each test gets its own Host from the field initializer, adds cameras through Scenes
 * and reads Screen, Camera.Main or the host's current pose. Dispose ends the host, so the next
 * test starts with a new one.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class CameraTests : IDisposable
{
    private readonly Host _host = new(new HostOptions());

    public void Dispose() => _host.Dispose();

    [Fact]
    public void ToScreenAndToWorldRoundTrip()
    {
        // At 90 degrees and a distance of 10 the view reaches 10 units up, so Y 10 lands on the
        // top edge and X 5 lies half of middle.Y to the right.
        var camera = Scenes.Add(new Camera { LocalPosition = new(0, 0, -10), FieldOfView = 90 });
        Assert.Same(camera, Camera.Main);
        var middle = Screen.Size / 2;
        AssertNear(middle, camera.ToScreen(Vector3.Zero));
        AssertNear(middle + new Vector2(0, middle.Y), camera.ToScreen(new(0, 10, 0)));
        AssertNear(middle + new Vector2(middle.Y / 2, 0), camera.ToScreen(new(5, 0, 0)));

        camera.LocalAngles = new(30, 20, 0);
        var point = new Vector3(1, -2, 5);
        // ToWorld takes the depth along Forward, not the straight distance to the point.
        float depth = Vector3.Dot(point - camera.WorldPosition, camera.Forward);
        Assert.True(Vector3.Distance(point, camera.ToWorld(camera.ToScreen(point), depth)) < 0.001f);

        // The matrix sent to the device must agree with ToScreen.
        var clip = Vector4.Transform(new Vector4(point, 1), camera.CurrentPose.ViewProjection(middle.X / middle.Y));
        AssertNear(middle + middle * new Vector2(clip.X, clip.Y) / clip.W, camera.ToScreen(point));
    }

    [Fact]
    public void OrthographicCameraShowsItsHeight()
    {
        var camera = Scenes.Add(new Camera { LocalPosition = new(0, 0, -10), OrthographicHeight = 20 });
        // Half of the height 20 is 10, so Y 10 meets the top edge although the point is 60 units
        // away.
        AssertNear(new(Screen.Size.X / 2, Screen.Size.Y), camera.ToScreen(new(0, 10, 50)));
    }

    [Fact]
    public void BlendKeepsUpWithAMovingTarget()
    {
        var runner = Scenes.Add(new SceneObject());
        var menu = Scenes.Add(new Camera { Follow = runner, Offset = new(0, 2, -4), LocalAngles = new(20, 0, 0) });
        var run = Scenes.Add(new Camera { Follow = runner, Offset = new(0, 8, -10), LocalAngles = new(40, 0, 0), Active = false });
        Camera.BlendSeconds = 1;
        _host.Step();

        menu.Active = false;
        run.Active = true;
        Assert.Same(run, Camera.Main);
        for (int i = 0; i < 60; i++)
        {
            runner.LocalPosition += new Vector3(0, 0, 1);
            // The runner has moved but no step has run, so the pose must follow it on demand. A
            // pose one move old would come close to -11 on Z by the end of the blend.
            var offset = _host.Cameras.CurrentPose.Position - runner.WorldPosition;
            Assert.InRange(offset.Y, 2, 8);
            Assert.InRange(offset.Z, -10, -4);
            _host.Step();
        }

        Assert.Equal(runner.WorldPosition + run.Offset, _host.Cameras.CurrentPose.Position);

        // The next level's camera must not blend from a destroyed one.
        run.DestroyNow();
        Assert.Null(Camera.Main);
        Scenes.Add(new Camera { LocalPosition = new(100, 0, 0) });
        // The destroyed camera stood at X 0, so any remaining blend would give less than 100.
        Assert.Equal(100, _host.Cameras.CurrentPose.Position.X);
    }

    private static void AssertNear(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.5f, $"expected {expected}, was {actual}");
}
