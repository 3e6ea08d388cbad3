using System.Numerics;

namespace Engine;

/// <summary>Shows a model where its object stands. Views of one model are drawn together.</summary>
public sealed class ModelView : WorldView
{
    private readonly List<Follower> sockets = [];

    public Model? Model { get; set; }

    /// <summary>What the model's colours are multiplied with. With an alpha below 1 it is translucent.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>A translucent colour over the model: white for a hit, blue for frost.</summary>
    public Color Cover { get; set; } = Color.Clear;

    /// <summary>How often the model's picture repeats, and by how much it is moved.</summary>
    public Vector4 TilingAndOffset { get; set; } = new(1, 1, 0, 0);

    /// <summary>The share of its width, from the left, that shows its own colours. The rest is covered by <see cref="Empty"/>.</summary>
    public float Fill { get; set; } = 1;

    public Color Empty { get; set; } = new(0.1f, 0.1f, 0.2f, 0.75f);

    /// <summary>The size to fill, in metres, with ends that keep their shape. Null for the model's own.</summary>
    public Vector3? Stretch { get; set; }

    /// <summary>The radius of a soft shadow on the ground, at the height of its object. 0 for none.</summary>
    public float Shadow { get; set; }

    internal Animator? Animator { get; set; }

    /// <summary>
    /// An object that follows a bone, to hang things on. It begins where the bone begins, and while the model rests it is turned like the model.
    /// </summary>
    public SceneObject Socket(string bone)
    {
        foreach (var known in sockets)
        {
            if (known.Bone == bone)
            {
                return known.Place;
            }
        }

        if (Model != null && IndexOf(Model, bone) < 0)
        {
            throw new KeyNotFoundException($"Model '{Model.Name}' has no bone '{bone}'.");
        }

        sockets.Add(new(bone, Object.Add(new SceneObject { Name = bone })));
        PlaceSockets();
        return sockets[^1].Place;
    }

    internal void PlaceSockets()
    {
        if (sockets.Count == 0 || Model == null || Host == null)
        {
            return;
        }

        var rows = Host.Animations.Pose.AsSpan(0, Model.BoneCount * 3);
        WritePose(Model, rows);
        foreach (var socket in sockets)
        {
            int bone = IndexOf(Model, socket.Bone);
            if (bone >= 0)
            {
                var (x, y, z) = (rows[bone * 3], rows[bone * 3 + 1], rows[bone * 3 + 2]);
                var joint = new Vector4(Model.Joints[bone], 1);
                socket.Place.LocalPosition = new(Vector4.Dot(x, joint), Vector4.Dot(y, joint), Vector4.Dot(z, joint));
                socket.Place.LocalRotation = Quaternion.Normalize(Quaternion.CreateFromRotationMatrix(
                    new(x.X, y.X, z.X, 0, x.Y, y.Y, z.Y, 0, x.Z, y.Z, z.Z, 0, 0, 0, 0, 1)));
            }
        }
    }

    internal override void ActivityChanged()
    {
        base.ActivityChanged();
        PlaceSockets();
    }

    internal override void Draw(WorldPainter painter)
    {
        if (Model == null || Tint.A <= 0)
        {
            return;
        }

        ref readonly var world = ref Object.World;
        var size = Stretch ?? Model.Bounds.Size;
        if (!painter.Sees(Model, size, world))
        {
            return;
        }

        ref var figure = ref painter.Add(Model, world, Tint, hasFill: Fill < 1);
        figure.StretchAndFill = new(size - Model.Bounds.Size, Fill);
        figure.TilingAndOffset = TilingAndOffset;
        (figure.Cover, figure.Empty) = (Cover.Packed, Empty.Packed);
        if (Animator != null && Model.Bones.Count > 0)
        {
            Animator.WritePose(Model, painter.AddPose(Model, out figure.Pose));
        }

        if (Shadow > 0)
        {
            var scale = Vector3.Abs(Object.WorldScale);
            painter.AddShadow(world.Translation, Shadow * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)));
        }
    }

    private static int IndexOf(Model model, string bone)
    {
        for (int i = 0; i < model.Bones.Count; i++)
        {
            if (model.Bones[i] == bone)
            {
                return i;
            }
        }

        return -1;
    }

    private void WritePose(Model model, Span<Vector4> rows)
    {
        if (Animator != null)
        {
            Animator.WritePose(model, rows);
        }
        else
        {
            PoseMixer.Rest(rows);
        }
    }

    private readonly record struct Follower(string Bone, SceneObject Place);
}
