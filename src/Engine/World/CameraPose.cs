using System.Numerics;

namespace Engine;

/// <summary>A camera's position, rotation and projection.</summary>
internal readonly record struct CameraPose(Vector3 Position, Quaternion Rotation, float FieldOfView, float Far, float OrthographicHeight)
{
    private const float Near = 0.3f;

    /// <summary>Transforms world space to clip space.</summary>
    /// <param name="aspect">Width divided by height.</param>
    public Matrix4x4 ViewProjection(float aspect)
    {
        var view = Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Rotation));
        view.Translation = Vector3.Transform(-Position, view);
        return view * (OrthographicHeight > 0
            ? Matrix4x4.CreateOrthographicLeftHanded(OrthographicHeight * aspect, OrthographicHeight, Near, Far)
            : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(float.DegreesToRadians(FieldOfView), aspect, Near, Far));
    }

    /// <summary>Half the frustum's height at the given depth.</summary>
    public float HalfHeight(float depth) =>
        OrthographicHeight > 0 ? OrthographicHeight / 2 : depth * MathF.Tan(float.DegreesToRadians(FieldOfView) / 2);
}
