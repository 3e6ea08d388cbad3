using System.Numerics;

namespace Engine;

/// <summary>Blends the poses of clips. A pose is three rows of a matrix for each bone, relative to the model at rest.</summary>
internal static class PoseMixer
{
    public static void Rest(Span<Vector4> rows)
    {
        for (int i = 0; i + 2 < rows.Length; i += 3)
        {
            (rows[i], rows[i + 1], rows[i + 2]) = (Vector4.UnitX, Vector4.UnitY, Vector4.UnitZ);
        }
    }

    /// <summary>The whole body.</summary>
    public static void Mix(Model model, in AnimatorLayer layer, Span<Vector4> rows)
    {
        if (layer.Clip == null && layer.Former == null)
        {
            Rest(rows);
            return;
        }

        var now = new Moment(layer.Clip ?? layer.Former!, layer.Clip == null ? layer.FormerTime : layer.Time, model);
        if (layer.Former == null || layer.Clip == null)
        {
            for (int i = 0; i < rows.Length; i++)
            {
                rows[i] = now.Row(i);
            }

            return;
        }

        var before = new Moment(layer.Former, layer.FormerTime, model);
        for (int i = 0; i < rows.Length; i++)
        {
            rows[i] = Vector4.Lerp(before.Row(i), now.Row(i), layer.Share);
        }
    }

    /// <summary>The upper body, over a pose that is there. It keeps hanging on the waist of that pose.</summary>
    public static void MixArms(Model model, in AnimatorLayer layer, Span<Vector4> rows)
    {
        // What the layer starts from, or ends in, is the body's own movement.
        if (layer.Former != null)
        {
            Cover(model, layer.Former, layer.FormerTime, layer.Clip == null ? 1 - layer.Share : 1, rows);
        }

        if (layer.Clip != null)
        {
            Cover(model, layer.Clip, layer.Time, layer.Share, rows);
        }
    }

    private static void Cover(Model model, Clip clip, float time, float share, Span<Vector4> rows)
    {
        var moment = new Moment(clip, time, model);
        int waist = model.Waist;
        if (waist < 0)
        {
            for (int i = 0; i < rows.Length; i++)
            {
                rows[i] = Vector4.Lerp(rows[i], moment.Row(i), share);
            }

            return;
        }

        Matrix4x4.Invert(ToMatrix(moment.Row(waist * 3), moment.Row(waist * 3 + 1), moment.Row(waist * 3 + 2)), out var back);
        var carry = back * ToMatrix(rows[waist * 3], rows[waist * 3 + 1], rows[waist * 3 + 2]);
        foreach (int bone in model.UpperBody)
        {
            int row = bone * 3;
            var (x, y, z) = (moment.Row(row), moment.Row(row + 1), moment.Row(row + 2));
            rows[row] = Vector4.Lerp(rows[row], x * carry.M11 + y * carry.M21 + z * carry.M31 + new Vector4(0, 0, 0, carry.M41), share);
            rows[row + 1] = Vector4.Lerp(rows[row + 1], x * carry.M12 + y * carry.M22 + z * carry.M32 + new Vector4(0, 0, 0, carry.M42), share);
            rows[row + 2] = Vector4.Lerp(rows[row + 2], x * carry.M13 + y * carry.M23 + z * carry.M33 + new Vector4(0, 0, 0, carry.M43), share);
        }
    }

    private static Matrix4x4 ToMatrix(Vector4 x, Vector4 y, Vector4 z) =>
        new(x.X, y.X, z.X, 0, x.Y, y.Y, z.Y, 0, x.Z, y.Z, z.Z, 0, x.W, y.W, z.W, 1);

    /// <summary>A clip between two of its poses.</summary>
    private readonly ref struct Moment
    {
        private readonly ReadOnlySpan<Vector4> low, high;
        private readonly float share;

        public Moment(Clip clip, float time, Model model)
        {
            float pose = Math.Clamp(time * Clip.PosesPerSecond, 0, clip.PoseCount - 1);
            int first = (int)pose;
            int size = model.BoneCount * 3;
            low = clip.Poses.AsSpan(first * size, size);
            high = clip.Poses.AsSpan(Math.Min(first + 1, clip.PoseCount - 1) * size, size);
            share = pose - first;
        }

        public Vector4 Row(int index) => Vector4.Lerp(low[index], high[index], share);
    }
}
