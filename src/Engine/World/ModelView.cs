using System.Numerics;

namespace Engine;

/// <summary>Draws a model at its object's transform. Views of the same model are instanced.</summary>
public sealed class ModelView : WorldView
{
    public Model? Model { get; set; }

    /// <summary>Multiplies the model's colours. An alpha below 1 makes the model transparent.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>A colour blended over the model: white for a hit flash, blue for frost.</summary>
    public Color Overlay { get; set; } = Color.Clear;

    /// <summary>UV scale in XY, UV offset in ZW.</summary>
    public Vector4 TilingAndOffset { get; set; } = new(1, 1, 0, 0);

    /// <summary>The size in metres to stretch to, nine-slice style: the ends keep their shape. Null keeps the model's size.</summary>
    public Vector3? Stretch { get; set; }

    /// <summary>Resizes only what is drawn, not the object with its colliders and children.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>Radius of the blob shadow, drawn at the object's height. 0 for none.</summary>
    public float ShadowRadius { get; set; }

    /// <summary>For a skyline beyond the fog: the model fades into the fog towards the ground instead of with distance.</summary>
    public bool IsBackdrop { get; set; }

    public List<ModelAttachment> Attachments { get; } = [];

    internal Animator? Animator { get; set; }

    internal override void Draw(WorldRenderer renderer)
    {
        if (Model == null || Tint.A <= 0)
        {
            return;
        }

        var world = Scale == 1 ? Object.WorldMatrix : Matrix4x4.CreateScale(Scale) * Object.WorldMatrix;
        var size = Stretch ?? Model.Bounds.Size;
        if (!renderer.Frustum.Intersects(Model, size, world))
        {
            return;
        }

        var mesh = Stretch == null && Tint.A >= 1 ? renderer.Simplify(Model, world) : Model;
        ref var instance = ref renderer.Add(mesh, world, Tint, IsBackdrop);
        instance.Stretch = size - Model.Bounds.Size;
        instance.TilingAndOffset = TilingAndOffset;
        instance.Overlay = Overlay.Packed;
        if (Model.Bones.Length > 0 && (Animator != null || Attachments.Count > 0))
        {
            var rows = renderer.AddPose(Model, out instance.PoseOffset);
            WritePose(Model, rows);
            DrawAttachments(renderer, Model, world, rows);
        }

        if (ShadowRadius > 0)
        {
            var scale = Vector3.Abs(Object.WorldScale);
            renderer.AddShadow(world.Translation, Scale * ShadowRadius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)));
        }
    }

    internal static int IndexOf(Model model, string bone)
    {
        for (int i = 0; i < model.Bones.Length; i++)
        {
            if (model.Bones[i] == bone)
            {
                return i;
            }
        }

        return -1;
    }

    /// <summary>Where the bone's joint is, with the orientation that the model has in the rest pose.</summary>
    internal static Matrix4x4 JointTransform(Model model, ReadOnlySpan<Vector4> rows, int bone)
    {
        var x = rows[bone * 3];
        var y = rows[bone * 3 + 1];
        var z = rows[bone * 3 + 2];
        var joint = new Vector4(model.Joints[bone], 1);
        return new(x.X, y.X, z.X, 0, x.Y, y.Y, z.Y, 0, x.Z, y.Z, z.Z, 0, Vector4.Dot(x, joint), Vector4.Dot(y, joint), Vector4.Dot(z, joint), 1);
    }

    internal void WritePose(Model model, Span<Vector4> rows)
    {
        if (Animator != null)
        {
            Animator.WritePose(model, rows);
        }
        else
        {
            PoseMixer.WriteRestPose(rows);
        }
    }

    private void DrawAttachments(WorldRenderer renderer, Model model, in Matrix4x4 world, ReadOnlySpan<Vector4> rows)
    {
        foreach (var attachment in Attachments)
        {
            if (attachment.Visible && IndexOf(model, attachment.Bone) is >= 0 and var bone)
            {
                var inHand = attachment.LocalTransform * JointTransform(model, rows, bone) * world;
                renderer.Add(renderer.Simplify(attachment.Model, inHand), inHand, Tint).Overlay = Overlay.Packed;
            }
        }
    }
}
