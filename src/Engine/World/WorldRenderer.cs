using System.Numerics;

namespace Engine;

/// <summary>Collects what one camera sees and batches it into few commands: one per model and one per texture.</summary>
internal sealed class WorldRenderer(Frame frame)
{
    private const float ShadowHeight = 0.02f;

    /// <summary>Cosines of the largest tilt and turn at which a model still counts as upright, and as seen from the back or front.</summary>
    private const float MinUpright = 0.95f, MinFacing = 0.5f;

    private readonly Dictionary<Model, InstanceBatch> _batchesByModel = [];
    private readonly List<InstanceBatch> _instanceBatches = [];
    private readonly StructList<LinkedInstance> _instances = new();
    private readonly List<QuadBatch> _quadBatches = [];
    private readonly uint _shadowColor = new Color(0.05f, 0.08f, 0.25f, 0.5f).Packed;
    private bool _isOrthographic;
    private float _pixelSizeAtDepthOne;

    /// <summary>The basis of the current camera.</summary>
    public CameraBasis Basis { get; private set; }

    public Vector3 Right => Basis.Right;

    public Vector3 Up => Basis.Up;

    public Vector3 CameraPosition => Basis.Position;

    /// <summary>Of the current camera. Whoever draws asks it first.</summary>
    public Frustum Frustum { get; } = new();

    public ParticleSprites Sprites { get; } = new();

    /// <summary>Starts a frame. The first pose in the buffer is the shared rest pose.</summary>
    public void Begin()
    {
        PoseMixer.WriteRestPose(frame.Poses.Add(Model.MaxBones * 3));
        foreach (var quadBatch in _quadBatches)
        {
            quadBatch.Clear();
        }
    }

    /// <summary>Drops all batches; those still in use are recreated in the next frame.</summary>
    public void ClearModelCache()
    {
        _batchesByModel.Clear();
        _instanceBatches.Clear();
        _quadBatches.Clear();
    }

    /// <summary>Sets the camera for the following draws.</summary>
    /// <param name="pixelHeight">The height of the view on screen; infinite for full detail at any distance.</param>
    public void BeginView(in RenderView view, in CameraPose pose, float pixelHeight)
    {
        (_isOrthographic, _pixelSizeAtDepthOne) = (pose.OrthographicHeight > 0, 2 * pose.HalfHeight(1) / pixelHeight);
        frame.Commands.Add() = new() { Kind = DrawCommandKind.SetView, First = frame.Views.Count, Count = 1 };
        frame.Views.Add() = view;
        Basis = CameraBasis.FromPose(pose);
        Frustum.Set(view.ViewProjection, Basis, pose.Far);
    }

    /// <summary>The simplest mesh of the model that looks the same at this place in the view.</summary>
    public Model Simplify(Model model, in Matrix4x4 world)
    {
        if (model.Variants.Length == 1)
        {
            return model; // like most shots, it has no simplified mesh
        }

        Vector3 x = world.X.AsVector3(), y = world.Y.AsVector3(), z = world.Z.AsVector3();
        float scale = MathF.Sqrt(MathF.Max(x.LengthSquared(), MathF.Max(y.LengthSquared(), z.LengthSquared())));
        if (_isOrthographic)
        {
            return model.DetailLevels.Select(SideOf(world, Basis.Forward), scale / _pixelSizeAtDepthOne);
        }

        var offset = Vector3.Transform(model.Bounds.Center, world) - CameraPosition;
        var (depth, size) = (Basis.Forward, model.Bounds.Size / 2);
        float nearest = Vector3.Dot(offset, depth) -
            MathF.Abs(Vector3.Dot(x, depth)) * size.X - MathF.Abs(Vector3.Dot(y, depth)) * size.Y - MathF.Abs(Vector3.Dot(z, depth)) * size.Z;
        return nearest <= 0 ? model : model.DetailLevels.Select(SideOf(world, offset), scale / (_pixelSizeAtDepthOne * nearest));
    }

    /// <summary>Appends an instance with its transform and tint set.</summary>
    public ref ModelInstance Add(Model model, in Matrix4x4 world, Color tint, bool isBackdrop = false)
    {
        if (!_batchesByModel.TryGetValue(model, out var batch))
        {
            AddBatches(model);
            batch = _batchesByModel[model];
        }

        batch.IsBackdrop = isBackdrop;
        ref var instance = ref batch.Add(isTransparent: tint.A < 1);
        instance.WorldColumnX = new(world.M11, world.M21, world.M31, world.M41);
        instance.WorldColumnY = new(world.M12, world.M22, world.M32, world.M42);
        instance.WorldColumnZ = new(world.M13, world.M23, world.M33, world.M43);
        instance.TilingAndOffset = new(1, 1, 0, 0);
        instance.Tint = tint.Packed;
        return ref instance;
    }

    /// <summary>Reserves the rows of one pose in the frame.</summary>
    public Span<Vector4> AddPose(Model model, out int first)
    {
        first = frame.Poses.Count;
        return frame.Poses.Add(model.BoneCount * 3);
    }

    /// <summary>Appends quads of one texture and returns their vertices for the caller to fill.</summary>
    /// <param name="order">Higher orders are drawn on top. Negative orders are drawn before transparent models.</param>
    public Span<Vertex> Add(Texture texture, int quadCount, bool additive = false, int order = 0) =>
        GetQuadBatch(texture, additive, order).Vertices.Add(quadCount * 4);

    public void AddShadow(Vector3 at, float radius)
    {
        at.Y += ShadowHeight;
        WriteQuad(Add(Sprites.SoftDot.Texture, 1, order: -1), Sprites.SoftDot, at, new(radius, 0, 0), new(0, 0, radius), _shadowColor);
    }

    /// <summary>Emits the commands: opaque models, ground quads such as shadows, transparent models, then the remaining quads.</summary>
    public void EndView()
    {
        foreach (var batch in _instanceBatches)
        {
            batch.Flush(frame, DrawCommandKind.OpaqueModels);
        }

        int next = 0;
        for (; next < _quadBatches.Count && _quadBatches[next].Order < 0; next++)
        {
            _quadBatches[next].Flush(frame);
        }

        foreach (var batch in _instanceBatches)
        {
            batch.Flush(frame, DrawCommandKind.TransparentModels);
        }

        for (; next < _quadBatches.Count; next++)
        {
            _quadBatches[next].Flush(frame);
        }

        _instances.Clear();
    }

    /// <summary>Appends a soft-edged ribbon segment.</summary>
    public void AddRibbon(in RibbonEnd from, in RibbonEnd to)
    {
        var sourceRect = Sprites.SoftDot.SourceRect;
        var vertices = Add(Sprites.SoftDot.Texture, 1);
        var (left, right) = (new Vector2(sourceRect.Center.X, sourceRect.Y), new Vector2(sourceRect.Center.X, sourceRect.Top));
        vertices[0] = new(from.Center - from.Side, left, from.Color);
        vertices[1] = new(to.Center - to.Side, left, to.Color);
        vertices[2] = new(to.Center + to.Side, right, to.Color);
        vertices[3] = new(from.Center + from.Side, right, from.Color);
    }

    public Vector3 Perpendicular(Vector3 direction, Vector3 at) => Basis.Perpendicular(direction, at);

    public static void WriteQuad(Span<Vertex> vertices, Sprite sprite, Vector3 center, Vector3 right, Vector3 up, uint color)
    {
        var sourceRect = sprite.SourceRect;
        var part = sprite.VisiblePart;
        center += right * (part.X + part.Right - 1) + up * (part.Y + part.Top - 1);
        right *= part.Width;
        up *= part.Height;
        vertices[0] = new(center - right - up, new(sourceRect.X, sourceRect.Top), color);
        vertices[1] = new(center - right + up, new(sourceRect.X, sourceRect.Y), color);
        vertices[2] = new(center + right + up, new(sourceRect.Right, sourceRect.Y), color);
        vertices[3] = new(center + right - up, new(sourceRect.Right, sourceRect.Top), color);
    }

    /// <summary>Adds the batches of all the model's detail levels together, so that coming closer allocates nothing.</summary>
    private void AddBatches(Model model)
    {
        foreach (var variant in model.Variants.Length > 0 ? model.Variants : [model])
        {
            var batch = new InstanceBatch(variant, _instances);
            if (_batchesByModel.TryAdd(variant, batch))
            {
                _instanceBatches.Add(batch);
            }
        }
    }

    /// <param name="offset">From the camera to the model.</param>
    private static LodSide SideOf(in Matrix4x4 world, Vector3 offset)
    {
        Vector3 up = world.Y.AsVector3(), forward = world.Z.AsVector3();
        offset.Y = 0;
        float away = Vector3.Dot(forward, offset) / (forward.Length() * offset.Length());
        return up.Y < MinUpright * up.Length() || MathF.Abs(away) < MinFacing ? LodSide.Any : away > 0 ? LodSide.Back : LodSide.Front;
    }

    private QuadBatch GetQuadBatch(Texture texture, bool additive, int order)
    {
        int index = 0;
        foreach (var quadBatch in _quadBatches)
        {
            if (quadBatch.Texture == texture && quadBatch.Additive == additive && quadBatch.Order == order)
            {
                return quadBatch;
            }

            index += quadBatch.Order <= order ? 1 : 0;
        }

        _quadBatches.Insert(index, new QuadBatch(texture, additive, order));
        return _quadBatches[index];
    }
}
