/*
 * Checks that a DebrisBody moves its scene object under gravity, bounces, comes to rest at
 * FloorHeight and stays put while Kinematic. The tests set velocities on the component, step the
 * host and read the object's position.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class DebrisBodyTests : IDisposable
{
    private readonly Host _host = new(new HostOptions());

    public void Dispose() => _host.Dispose();

    [Fact]
    public void ThrownBodyBouncesAndSettlesFlatOnTheFloor()
    {
        var body = new DebrisBody { FloorHeight = 0.25f, Velocity = new(2, 4, 0), AngularVelocity = new(-700, 350, 0) };
        var debris = Scenes.Add(new SceneObject { LocalPosition = new(0, 3, 0), LocalAngles = new(20, 30, 5), Components = [body] });
        _host.Run(0.4f);
        // Without gravity, 0.4 seconds at speed 4 would lift it from 3 to 4.6.
        Assert.InRange(debris.LocalPosition.Y, 3.6f, 3.9f);
        bool hasBounced = false;
        for (int i = 0; i < 400; i++)
        {
            _host.Step();
            // Moving up while close to the floor can only follow a bounce.
            hasBounced |= debris.LocalPosition.Y < 1 && body.Velocity.Y > 1;
            Assert.True(debris.LocalPosition.Y >= 0.25f);
        }

        Assert.True(hasBounced);
        Assert.Equal(0.25f, debris.LocalPosition.Y);
        Assert.Equal((Vector3.Zero, Vector3.Zero), (body.Velocity, body.AngularVelocity));
        Assert.InRange(debris.LocalPosition.X, 1, 6);
        // Turns world up into the body's own axes; a largest part near 1 means that one of them
        // points straight up or down.
        var up = Vector3.Abs(Vector3.Transform(Vector3.UnitY, Quaternion.Conjugate(debris.WorldRotation)));
        Assert.InRange(MathF.Max(up.X, MathF.Max(up.Y, up.Z)), 0.999f, 1.001f);

        // Setting a velocity must wake a body that has settled.
        body.Velocity = new(0, 5, 0);
        _host.Step();
        Assert.True(debris.LocalPosition.Y > 0.25f);
    }

    [Fact]
    public void KinematicBodyDoesNotFall()
    {
        var body = new DebrisBody { Kinematic = true };
        var debris = Scenes.Add(new SceneObject { LocalPosition = new(0, 2, 0), Components = [body] });
        _host.Run(1);
        Assert.Equal(2, debris.LocalPosition.Y);
        body.Kinematic = false;
        _host.Run(2);
        Assert.Equal(0, debris.LocalPosition.Y);
    }
}
