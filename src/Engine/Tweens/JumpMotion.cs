/*
 * Adds a parabolic height to a straight line between two world positions, with the start read from
 * the object unless WriteStart supplied one.
 */
using System.Numerics;

namespace Engine;

/// <summary>Moves an object along a parabolic arc to a world position.</summary>
internal sealed class JumpMotion : PoseMotion
{
    private Vector3 from, to;
    private float height;
    private bool hasExplicitStart;

    /// <summary>
    /// Forgets an explicit start, so call this before StartFrom, not after.
    /// </summary>
    public void Set(Vector3 world, float arcHeight) => (to, height, hasExplicitStart) = (world, arcHeight, false);

    protected override void ReadStart() => from = hasExplicitStart ? from : Thing.WorldPosition;

    protected override void WriteStart(Vector4 value)
    {
        (from, hasExplicitStart) = (value.AsVector3(), true);
        Write(0);
    }

    protected override float Way() => Vector3.Distance(from, to);

    protected override void Write(float progress)
    {
        // The height is 0 at whole numbers and peaks at arcHeight halfway: 4 * 0.5 * 0.5 = 1. A
        // progress of 1.5 is the top of the second arc.
        float arcProgress = progress - MathF.Floor(progress); // each incremental loop is a separate arc
        var position = progress == 1 ? to : from + (to - from) * progress;
        Thing.WorldPosition = position + new Vector3(0, 4 * height * arcProgress * (1 - arcProgress), 0);
    }
}
