using System.Numerics;

namespace Engine;

/// <summary>Throws an object in one arc to a place in the world.</summary>
internal sealed class JumpMotion : PoseMotion
{
    private Vector3 from, to;
    private float height;
    private bool isFromGiven;

    public void Set(Vector3 world, float high) => (to, height, isFromGiven) = (world, high, false);

    protected override void ReadStart() => from = isFromGiven ? from : Thing.WorldPosition;

    protected override void WriteStart(Vector4 value)
    {
        (from, isFromGiven) = (value.AsVector3(), true);
        Write(0);
    }

    protected override float Way() => Vector3.Distance(from, to);

    protected override void Write(float part)
    {
        float within = part - MathF.Floor(part); // each loop that adds up is a jump of its own
        var place = part == 1 ? to : from + (to - from) * part;
        Thing.WorldPosition = place + new Vector3(0, 4 * height * within * (1 - within), 0);
    }
}
