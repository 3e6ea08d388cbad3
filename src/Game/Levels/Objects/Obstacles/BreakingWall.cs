using System.Numerics;
using Engine;

namespace Game.Levels;

/// <summary>Bricks or planks that fall off as a gate's lock takes damage. The last hit removes all remaining parts.</summary>
public sealed class BreakingWall : SceneObject
{
    private const float Width = 4.4f;
    private const float Height = 2.8f;

    private static readonly Vector3 _center = new(0, 1.4f, 0);

    private readonly List<SceneObject> _activeParts = [];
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

        // Sort from the center outwards, with random jitter.
        var order = _activeParts.ToDictionary(part => part, part => Vector3.DistanceSquared(part.LocalPosition, _center) + 3 * Rng.Shared.NextFloat());
        _activeParts.Sort((a, b) => order[a].CompareTo(order[b]));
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

    private static void LaunchPart(SceneObject part, bool isDestroyed)
    {
        var body = part.Get<DebrisBody>();
        body.Kinematic = false;
        body.Velocity = Rng.Shared.InUnitSphere() * (10 + Rng.Shared.NextInt(5)) + Vector3.Normalize(part.LocalPosition - _center) * 5;
        body.AngularVelocity = Rng.Shared.InUnitSphere() * 500;
        part.ScaleTo(0, isDestroyed ? 0.2f : 0.3f).Delay(isDestroyed ? 0.2f : 0.5f).Ease(Ease.InBack.Overshoot(3));
    }
}
