using System.Numerics;

namespace Engine;

/// <summary>Where a camera stands and how it sees.</summary>
internal readonly record struct Eye(Vector3 Position, Quaternion Rotation, float FieldOfView, float Far, float FlatHeight)
{
    private const float Near = 0.3f;

    /// <summary>From the world to the drawing area.</summary>
    /// <param name="aspect">Its width for each unit of height.</param>
    public Matrix4x4 Matrix(float aspect)
    {
        var toEye = Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Rotation));
        toEye.Translation = Vector3.Transform(-Position, toEye);
        return toEye * (FlatHeight > 0
            ? Matrix4x4.CreateOrthographicLeftHanded(FlatHeight * aspect, FlatHeight, Near, Far)
            : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(float.DegreesToRadians(FieldOfView), aspect, Near, Far));
    }

    /// <summary>Half the height that it sees at a distance.</summary>
    public float HalfHeight(float depth) =>
        FlatHeight > 0 ? FlatHeight / 2 : depth * MathF.Tan(float.DegreesToRadians(FieldOfView) / 2);
}
