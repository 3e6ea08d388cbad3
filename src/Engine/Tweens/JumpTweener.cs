/*
 * Moves the target along the line from start to end and lifts it by a parabola that is 0 at both
 * ends.
 */
using System.Numerics;

namespace Engine;

/// <summary>Moves an object along a parabolic arc to a world position.</summary>
internal sealed class JumpTweener : TransformTweener
{
    private Vector3 _from, _to;
    private float _height;
    private bool _hasExplicitStart;

    public void Set(Vector3 world, float arcHeight)
    {
        _to = world;
        _height = arcHeight;
        // A reused tweener would otherwise keep the explicit start of its previous jump.
        _hasExplicitStart = false;
    }

    protected override void ReadStart() => _from = _hasExplicitStart ? _from : TargetObject.WorldPosition;

    protected override void WriteStart(Vector4 value)
    {
        _from = value.AsVector3();
        _hasExplicitStart = true;
        // Puts the object at the new start at once, as the arc has no height at 0.
        Write(0);
    }

    protected override float Distance() => Vector3.Distance(_from, _to);

    protected override void Write(float progress)
    {
        float arcProgress = progress - MathF.Floor(progress); // each incremental loop is a separate arc
        // Lands exactly on the target, without rounding errors; beyond 1 the line carries on, so
        // later loops cover new ground.
        var position = progress == 1 ? _to : _from + (_to - _from) * progress;
        TargetObject.WorldPosition = position + new Vector3(0, 4 * _height * arcProgress * (1 - arcProgress), 0);
    }
}
