using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>Bricks or planks that fall off as a gate's lock takes damage. The last hit removes all remaining parts.</summary>
public sealed class BreakingWall : SceneObject
{
    private const float Width = 4.4f;
    private const float Height = 2.8f;

    /// <summary>Degrees per second for each metre per second of the impulse.</summary>
    private const float SpinPerImpulse = 90;

    /// <summary>Where the gate's sign is, which the parts fly away from.</summary>
    private static readonly Vector3 _center = new(0, 1.9f, -0.8f);

    private List<SceneObject> _activeParts = [];
    private readonly float _thresholdForEachPart;
    private int _removedPartCount;

    public BreakingWall(LockedGateType type)
    {
        var model = Assets.Get<Model>(type == LockedGateType.Brick ? "wall_brick" : "wall_plank");
        var size = model.Bounds.Size;
        int columns = Math.Max(1, (int)(Width / size.X));
        int rows = Math.Max(1, (int)(Height / size.Y));
        for (int i = 0; i < columns * rows; i++)
        {
            float rowOffset = columns > 1 ? (i / columns % 2 - 0.5f) * size.X / 4 : 0;
            var position = new Vector3((i % columns - (columns - 1) / 2f) * size.X + rowOffset, i / columns * size.Y, -0.35f);
            var part = new SceneObject { Name = "Part", LocalPosition = position, Components = [new ModelView { Model = model }, new DebrisBody { Kinematic = true }] };
            Add(part);
            _activeParts.Add(part);
        }

        _thresholdForEachPart = (1 + Rng.Shared.Range(0.2f, 0.4f)) / _activeParts.Count;
    }

    /// <param name="fraction">The lock's remaining health, from 1 to 0.</param>
    public void SetHealthFraction(float fraction)
    {
        bool isDestroyed = fraction <= 0;
        while (_removedPartCount < _activeParts.Count && (isDestroyed || _thresholdForEachPart * _removedPartCount < 1 - fraction))
        {
            LaunchPart(_activeParts[_removedPartCount++], isDestroyed);
        }
    }

    /// <summary>The parts fall roughly in order of their distance from the middle of the road.</summary>
    protected override void OnCreated() =>
        _activeParts = [.. _activeParts.OrderBy(static part => part.WorldPosition.LengthSquared() + 3 * Rng.Shared.NextFloat())];

    /// <summary>Pushes the part off its center, so that it spins, and away from the sign.</summary>
    private static void LaunchPart(SceneObject part, bool isDestroyed)
    {
        var impulse = Rng.Shared.InUnitSphere() * (10 + Rng.Shared.NextInt(5));
        var body = part.Get<DebrisBody>();
        body.Kinematic = false;
        body.Velocity = impulse + Vector3.Normalize(part.LocalPosition - _center) * 5;
        body.AngularVelocity = Vector3.Cross(Rng.Shared.InUnitSphere(), impulse) * SpinPerImpulse;
        part.ScaleTo(0, isDestroyed ? 0.2f : 0.3f).Delay(isDestroyed ? 0.2f : 0.5f).Ease(Ease.InBack.Overshoot(3));
    }
}
