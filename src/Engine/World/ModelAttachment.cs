using System.Numerics;

namespace Engine;

/// <summary>A rigid model that follows a bone of a <see cref="ModelView"/> and shares its tint and overlay.</summary>
public sealed class ModelAttachment(Model model, string bone)
{
    public Model Model { get; set; } = model;

    public string Bone { get; set; } = bone;

    /// <summary>Relative to the bone's joint, in the axes of the model's rest pose.</summary>
    public Matrix4x4 LocalTransform { get; set; } = Matrix4x4.Identity;

    public bool Visible { get; set; } = true;
}
