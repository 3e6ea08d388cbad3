using System.Numerics;

namespace Engine;

/// <summary>Turns an object by angles that may be more than a whole turn.</summary>
internal sealed class SpinMotion : PoseMotion
{
    private Vector3 angles;

    public void Set(Vector3 by) => (What, angles) = (Pose.Angles, by);

    protected override float Way() => angles.Length();

    protected override void Write(float part)
    {
        // y turns about the upright line of the parent, x and z about the object's own: so it never tips over on its way.
        var turned = angles * part;
        var upright = Angles.ToRotation(new(0, turned.Y % 360, 0));
        Thing.LocalRotation = upright * StartRotation * Angles.ToRotation(new(turned.X % 360, 0, turned.Z % 360));
    }
}
