using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Engine;
using Game.Core;
using Game.Levels;
using Game.Modes;

namespace Game.Champions;

/// <summary>Finds what skills aim at: enemies, bosses and blocks, but no gates.</summary>
public static class SkillTargets
{
    /// <summary>From a target's feet to where it is hit.</summary>
    public static readonly Vector3 Chest = new(0, 1.3f, 0);

    private static readonly PerHost<List<Collider>> _colliders = new(static () => new(256));
    private static readonly PerHost<List<IHittable>> _targets = new(static () => new(256)), _ahead = new(static () => new(256));

    public static bool IsValid([NotNullWhen(true)] IHittable? target) =>
        target.IsAlive() && target.Transform.ActiveInScene && target.IsHittable();

    /// <summary>Each target that the shape touches, once. The next call reuses the list; the other searches leave it alone.</summary>
    public static List<IHittable> Overlapping(Capsule shape) => Collect(shape, _targets.Value);

    /// <summary>The first target that a sphere meets on its way along the road.</summary>
    public static IHittable? FindAhead(Vector3 origin, float radius, float reach)
    {
        IHittable? nearest = null;
        foreach (var target in Collect(new Capsule(origin, origin.WithAddZ(reach), radius), _ahead.Value))
        {
            float z = target.Transform.WorldPosition.Z;
            if (z >= origin.Z - 1 && (nearest == null || z < nearest.Transform.WorldPosition.Z))
            {
                nearest = target;
            }
        }

        return nearest;
    }

    /// <summary>Where a target stands, or the fallback if it is gone.</summary>
    public static Vector3 PositionOf(IHittable? target, Vector3 fallback) => IsValid(target) ? target.Transform.WorldPosition : fallback;

    private static List<IHittable> Collect(Capsule shape, List<IHittable> targets)
    {
        var colliders = _colliders.Value;
        colliders.Clear();
        targets.Clear();
        Contacts.Overlap(shape, Layers.Hittable | Layers.Hazard, colliders);
        foreach (var collider in colliders)
        {
            if (collider.Owner.Find<IHittable>() is { } target and not (BaseGate or LockableSpawnable or StaminaGate) && IsValid(target) && !targets.Contains(target))
            {
                targets.Add(target);
            }
        }

        return targets;
    }
}
