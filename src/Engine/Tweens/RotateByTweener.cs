using System.Numerics;

namespace Engine;

/// <summary>Rotates an object by Euler angles that may exceed 360 degrees.</summary>
internal sealed class RotateByTweener : TransformTweener
{
    private Vector3 _angles;

    public void Set(Vector3 delta)
    {
        Channel = TransformChannel.Rotation;
        _angles = delta;
    }

    protected override float Distance() => _angles.Length();

    protected override void Write(float progress)
    {
        // Apply y about the parent's up axis and x and z about the local axes, so that a tilted object doesn't tumble.
        var rotated = _angles * progress;
        var yaw = Angles.ToRotation(new(0, rotated.Y % 360, 0));
        TargetObject.LocalRotation = yaw * StartRotation * Angles.ToRotation(new(rotated.X % 360, 0, rotated.Z % 360));
    }
}
