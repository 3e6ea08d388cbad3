using System.Numerics;
using Engine;

namespace Game.Core;

public sealed class RotateConstantly : Component
{
    private readonly Vector3 _rotation;
    private Vector3 _updateRotation;

    /// <param name="rotation">Degrees per second around the local axes.</param>
    public RotateConstantly(Vector3 rotation) => _rotation = _updateRotation = rotation;

    public void SetRotation(Vector3 rotation) => _updateRotation = rotation;

    public void ResetRotation() => _updateRotation = _rotation;

    protected override void Update()
    {
        if (_updateRotation != Vector3.Zero)
        {
            Object.LocalRotation *= Angles.ToRotation(_updateRotation * Time.Delta);
        }
    }
}
