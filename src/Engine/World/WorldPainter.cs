using System.Numerics;

namespace Engine;

/// <summary>Collects what one camera sees and batches it into few commands: one per model and one per texture.</summary>
internal sealed class WorldPainter(Frame frame)
{
    private const float ShadowHeight = 0.02f;

    private readonly Dictionary<Model, Crowd> batchesByModel = [];
    private readonly List<Crowd> instanceBatches = [];
    private readonly List<WorldSheet> quadBatches = [];
    private readonly Vector4[] frustumPlanes = new Vector4[6];
    private readonly uint shadowColor = new Color(0.05f, 0.08f, 0.25f, 0.5f).Packed;

    /// <summary>The basis of the current camera.</summary>
    public Directions Directions { get; private set; }

    public Vector3 Right => Directions.Right;

    public Vector3 Up => Directions.Up;

    public Vector3 Eye => Directions.Eye;

    public Spots Spots { get; } = new();

    /// <summary>Starts a frame. The first pose in the buffer is the shared rest pose.</summary>
    public void Begin()
    {
        PoseMixer.Rest(frame.Poses.Add(Model.MostBones * 3));
        foreach (var quadBatch in quadBatches)
        {
            quadBatch.Clear();
        }
    }

    /// <summary>Drops all batches; those still in use are recreated in the next frame.</summary>
    public void ForgetModels()
    {
        batchesByModel.Clear();
        instanceBatches.Clear();
        quadBatches.Clear();
    }

    /// <summary>Sets the camera and the culling frustum for the following draws.</summary>
    public void Look(in View view, in Eye pose)
    {
        frame.Commands.Add() = new() { Step = DrawStep.View, First = frame.Views.Count, Count = 1 };
        frame.Views.Add() = view;
        Directions = Directions.Of(pose);

        var m = view.Matrix;
        var w = new Vector4(m.M14, m.M24, m.M34, m.M44);
        var x = new Vector4(m.M11, m.M21, m.M31, m.M41);
        var y = new Vector4(m.M12, m.M22, m.M32, m.M42);
        (frustumPlanes[0], frustumPlanes[1]) = (NormalizePlane(w + x), NormalizePlane(w - x));
        (frustumPlanes[2], frustumPlanes[3]) = (NormalizePlane(w + y), NormalizePlane(w - y));

        float depth = Vector3.Dot(Directions.Forward, Eye);
        (frustumPlanes[4], frustumPlanes[5]) = (new(Directions.Forward, -depth), new(-Directions.Forward, depth + pose.Far));

        static Vector4 NormalizePlane(Vector4 plane) => plane / plane.AsVector3().Length();
    }

    /// <summary>Conservative frustum test for a sphere.</summary>
    public bool Sees(Vector3 center, float radius)
    {
        var point = new Vector4(center, 1);
        foreach (var plane in frustumPlanes)
        {
            if (Vector4.Dot(plane, point) < -radius)
            {
                return false;
            }
        }

        return true;
    }

    /// <summary>Conservative frustum test for a model's bounds.</summary>
    /// <param name="size">The size in model space, before the world transform.</param>
    public bool Sees(Model model, Vector3 size, in Matrix4x4 world)
    {
        // Animation can leave the rest-pose bounds (a fallen character is long, not tall), so use a cube that covers any rotation.
        size = model.Bones.Count > 0 ? new Vector3(size.Length() / 2) : size / 2;
        var point = new Vector4(Vector3.Transform(model.Bounds.Center, world), 1);
        var right = new Vector3(world.M11, world.M12, world.M13) * size.X;
        var up = new Vector3(world.M21, world.M22, world.M23) * size.Y;
        var forward = new Vector3(world.M31, world.M32, world.M33) * size.Z;
        foreach (var plane in frustumPlanes)
        {
            float distance = Vector4.Dot(plane, point);
            if (distance < 0 && distance < -ProjectedRadius(plane.AsVector3()))
            {
                return false;
            }
        }

        return true;

        float ProjectedRadius(Vector3 normal) =>
            MathF.Abs(Vector3.Dot(normal, right)) + MathF.Abs(Vector3.Dot(normal, up)) + MathF.Abs(Vector3.Dot(normal, forward));
    }

    /// <summary>Appends an instance with its transform and tint set.</summary>
    public ref Figure Add(Model model, in Matrix4x4 world, Color tint, bool hasFill = false)
    {
        if (!batchesByModel.TryGetValue(model, out var batch))
        {
            batchesByModel[model] = batch = new Crowd(model);
            instanceBatches.Add(batch);
        }

        batch.HasFill |= hasFill;
        ref var instance = ref (tint.A < 1 ? batch.Glass : batch.Solid).Add();
        instance.Right = new(world.M11, world.M21, world.M31, world.M41);
        instance.Up = new(world.M12, world.M22, world.M32, world.M42);
        instance.Forward = new(world.M13, world.M23, world.M33, world.M43);
        instance.StretchAndFill = Vector4.UnitW;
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
    public Span<Corner> Add(Picture texture, int quadCount, bool additive = false, int order = 0) =>
        GetQuadBatch(texture, additive, order).Corners.Add(quadCount * 4);

    /// <summary>Appends one quad.</summary>
    /// <param name="right">From the centre to the right edge.</param>
    /// <param name="up">From the centre to the top edge.</param>
    public void Add(Sprite sprite, Vector3 center, Vector3 right, Vector3 up, uint color, bool additive = false, int order = 0) =>
        Write(Add(sprite.Picture, 1, additive, order), sprite.Place, center, right, up, color);

    public void AddShadow(Vector3 at, float radius)
    {
        at.Y += ShadowHeight;
        Add(Spots.Soft, at, new(radius, 0, 0), new(0, 0, radius), shadowColor, order: int.MinValue);
    }

    /// <summary>Emits the commands: opaque models, ground quads such as shadows, transparent models, then the remaining quads.</summary>
    public void Finish()
    {
        foreach (var batch in instanceBatches)
        {
            batch.Flush(frame, batch.Solid, DrawStep.Models);
        }

        int next = 0;
        for (; next < quadBatches.Count && quadBatches[next].Order < 0; next++)
        {
            quadBatches[next].Flush(frame);
        }

        foreach (var batch in instanceBatches)
        {
            batch.Flush(frame, batch.Glass, DrawStep.GlassModels);
        }

        for (; next < quadBatches.Count; next++)
        {
            quadBatches[next].Flush(frame);
        }
    }

    /// <summary>Appends a soft-edged ribbon segment.</summary>
    /// <param name="fromSide">From the centre line to the edge, at the start.</param>
    public void AddBand(Vector3 from, Vector3 fromSide, uint fromColor, Vector3 to, Vector3 toSide, uint toColor, bool additive)
    {
        var sourceRect = Spots.Soft.Place;
        var vertices = Add(Spots.Soft.Picture, 1, additive);
        var (left, right) = (new Vector2(sourceRect.Center.X, sourceRect.Y), new Vector2(sourceRect.Center.X, sourceRect.Top));
        vertices[0] = new(from - fromSide, left, fromColor);
        vertices[1] = new(to - toSide, left, toColor);
        vertices[2] = new(to + toSide, right, toColor);
        vertices[3] = new(from + fromSide, right, fromColor);
    }

    public Vector3 Across(Vector3 direction, Vector3 at) => Directions.Across(direction, at);

    public static void Write(Span<Corner> vertices, Area sourceRect, Vector3 center, Vector3 right, Vector3 up, uint color)
    {
        vertices[0] = new(center - right - up, new(sourceRect.X, sourceRect.Top), color);
        vertices[1] = new(center - right + up, new(sourceRect.X, sourceRect.Y), color);
        vertices[2] = new(center + right + up, new(sourceRect.Right, sourceRect.Y), color);
        vertices[3] = new(center + right - up, new(sourceRect.Right, sourceRect.Top), color);
    }

    private WorldSheet GetQuadBatch(Picture texture, bool additive, int order)
    {
        int index = 0;
        foreach (var quadBatch in quadBatches)
        {
            if (quadBatch.Picture == texture && quadBatch.Adds == additive && quadBatch.Order == order)
            {
                return quadBatch;
            }

            index += quadBatch.Order <= order ? 1 : 0;
        }

        quadBatches.Insert(index, new WorldSheet(texture, additive, order));
        return quadBatches[index];
    }
}
