using System.Numerics;

namespace Engine;

/// <summary>Takes all that one camera sees, and sorts it into few commands: one for each model, one for each picture.</summary>
internal sealed class WorldPainter(Frame frame)
{
    private const float ShadowHeight = 0.02f;

    private readonly Dictionary<Model, Crowd> crowds = [];
    private readonly List<Crowd> crowdsInOrder = [];
    private readonly List<WorldSheet> sheets = [];
    private readonly Vector4[] sides = new Vector4[6];
    private readonly uint shadow = new Color(0.05f, 0.08f, 0.25f, 0.5f).Packed;

    /// <summary>Of the camera.</summary>
    public Directions Directions { get; private set; }

    public Vector3 Right => Directions.Right;

    public Vector3 Up => Directions.Up;

    public Vector3 Eye => Directions.Eye;

    public Spots Spots { get; } = new();

    /// <summary>Before the views of a frame. The first pose is that of everything at rest.</summary>
    public void Begin()
    {
        PoseMixer.Rest(frame.Poses.Add(Model.MostBones * 3));
        foreach (var sheet in sheets)
        {
            sheet.Clear();
        }
    }

    /// <summary>What is still shown comes back with the next frame.</summary>
    public void ForgetModels()
    {
        crowds.Clear();
        crowdsInOrder.Clear();
        sheets.Clear();
    }

    /// <summary>Draw all that follows through this camera.</summary>
    public void Look(in View view, in Eye eye)
    {
        frame.Commands.Add() = new() { Step = DrawStep.View, First = frame.Views.Count, Count = 1 };
        frame.Views.Add() = view;
        Directions = Directions.Of(eye);

        var m = view.Matrix;
        var w = new Vector4(m.M14, m.M24, m.M34, m.M44);
        var x = new Vector4(m.M11, m.M21, m.M31, m.M41);
        var y = new Vector4(m.M12, m.M22, m.M32, m.M42);
        (sides[0], sides[1], sides[2], sides[3]) = (Side(w + x), Side(w - x), Side(w + y), Side(w - y));

        float depth = Vector3.Dot(Directions.Forward, Eye);
        (sides[4], sides[5]) = (new(Directions.Forward, -depth), new(-Directions.Forward, depth + eye.Far));

        static Vector4 Side(Vector4 plane) => plane / plane.AsVector3().Length();
    }

    /// <summary>Whether any of a ball may be in the picture.</summary>
    public bool Sees(Vector3 center, float radius)
    {
        var point = new Vector4(center, 1);
        foreach (var side in sides)
        {
            if (Vector4.Dot(side, point) < -radius)
            {
                return false;
            }
        }

        return true;
    }

    /// <summary>Whether any of a model may be in the picture.</summary>
    /// <param name="size">Of the model, before its place in the world stretches it.</param>
    public bool Sees(Model model, Vector3 size, in Matrix4x4 world)
    {
        // Clips take bones out of the box of the model at rest: who falls is long, not high.
        size = model.Bones.Count > 0 ? new Vector3(size.Length() / 2) : size / 2;
        var point = new Vector4(Vector3.Transform(model.Bounds.Center, world), 1);
        var right = new Vector3(world.M11, world.M12, world.M13) * size.X;
        var up = new Vector3(world.M21, world.M22, world.M23) * size.Y;
        var forward = new Vector3(world.M31, world.M32, world.M33) * size.Z;
        foreach (var side in sides)
        {
            float distance = Vector4.Dot(side, point);
            if (distance < 0 && distance < -Reach(side.AsVector3()))
            {
                return false;
            }
        }

        return true;

        float Reach(Vector3 outwards) =>
            MathF.Abs(Vector3.Dot(outwards, right)) + MathF.Abs(Vector3.Dot(outwards, up)) + MathF.Abs(Vector3.Dot(outwards, forward));
    }

    /// <summary>Room for one more figure, with its place and colours set.</summary>
    public ref Figure Add(Model model, in Matrix4x4 world, Color tint, bool hasFill = false)
    {
        if (!crowds.TryGetValue(model, out var crowd))
        {
            crowds[model] = crowd = new Crowd(model);
            crowdsInOrder.Add(crowd);
        }

        crowd.HasFill |= hasFill;
        ref var figure = ref (tint.A < 1 ? crowd.Glass : crowd.Solid).Add();
        figure.Right = new(world.M11, world.M21, world.M31, world.M41);
        figure.Up = new(world.M12, world.M22, world.M32, world.M42);
        figure.Forward = new(world.M13, world.M23, world.M33, world.M43);
        figure.StretchAndFill = Vector4.UnitW;
        figure.TilingAndOffset = new(1, 1, 0, 0);
        figure.Tint = tint.Packed;
        return ref figure;
    }

    /// <summary>A place in the frame for a pose.</summary>
    public Span<Vector4> AddPose(Model model, out int first)
    {
        first = frame.Poses.Count;
        return frame.Poses.Add(model.BoneCount * 3);
    }

    /// <summary>Room for rectangles of one picture, to be written at once.</summary>
    public Span<Corner> Add(Picture picture, int rectangles, bool adds = false, int order = 0) =>
        SheetOf(picture, adds, order).Corners.Add(rectangles * 4);

    /// <summary>One rectangle around a place.</summary>
    /// <param name="right">Half its width.</param>
    /// <param name="up">Half its height.</param>
    public void Add(Sprite sprite, Vector3 center, Vector3 right, Vector3 up, uint color, bool adds = false, int order = 0) =>
        Write(Add(sprite.Picture, 1, adds, order), sprite.Place, center, right, up, color);

    public void AddShadow(Vector3 at, float radius)
    {
        at.Y += ShadowHeight;
        Add(Spots.Soft, at, new(radius, 0, 0), new(0, 0, radius), shadow, order: int.MinValue);
    }

    /// <summary>Turn all that was added into commands: solid things, then what lies on the ground, then what shines through.</summary>
    public void Finish()
    {
        foreach (var crowd in crowdsInOrder)
        {
            crowd.Flush(frame, crowd.Solid, DrawStep.Models);
        }

        int next = 0;
        for (; next < sheets.Count && sheets[next].Order < 0; next++)
        {
            sheets[next].Flush(frame);
        }

        foreach (var crowd in crowdsInOrder)
        {
            crowd.Flush(frame, crowd.Glass, DrawStep.GlassModels);
        }

        for (; next < sheets.Count; next++)
        {
            sheets[next].Flush(frame);
        }
    }

    /// <summary>A band with soft edges between two places.</summary>
    /// <param name="fromSide">Half its width there, sideways.</param>
    public void AddBand(Vector3 from, Vector3 fromSide, uint fromColor, Vector3 to, Vector3 toSide, uint toColor, bool adds)
    {
        var place = Spots.Soft.Place;
        var corners = Add(Spots.Soft.Picture, 1, adds);
        var (left, right) = (new Vector2(place.Center.X, place.Y), new Vector2(place.Center.X, place.Top));
        corners[0] = new(from - fromSide, left, fromColor);
        corners[1] = new(to - toSide, left, toColor);
        corners[2] = new(to + toSide, right, toColor);
        corners[3] = new(from + fromSide, right, fromColor);
    }

    public Vector3 Across(Vector3 way, Vector3 at) => Directions.Across(way, at);

    public static void Write(Span<Corner> corners, Area place, Vector3 center, Vector3 right, Vector3 up, uint color)
    {
        corners[0] = new(center - right - up, new(place.X, place.Top), color);
        corners[1] = new(center - right + up, new(place.X, place.Y), color);
        corners[2] = new(center + right + up, new(place.Right, place.Y), color);
        corners[3] = new(center + right - up, new(place.Right, place.Top), color);
    }

    private WorldSheet SheetOf(Picture picture, bool adds, int order)
    {
        int index = 0;
        foreach (var sheet in sheets)
        {
            if (sheet.Picture == picture && sheet.Adds == adds && sheet.Order == order)
            {
                return sheet;
            }

            index += sheet.Order <= order ? 1 : 0;
        }

        sheets.Insert(index, new WorldSheet(picture, adds, order));
        return sheets[index];
    }
}
