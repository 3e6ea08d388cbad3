/*
 * Turns an animator layer's clips and times into bone rows. Mix overwrites the rows with a whole
 * pose, while MixUpperBody blends over what they already hold, so a base pose must be there first.
 * Both read clips through ClipSample. The W of a bone's three rows holds its translation.
 */
using System.Numerics;

namespace Engine;

/// <summary>Samples and blends clips. A pose is three matrix rows per bone, relative to the rest pose.</summary>
internal static class PoseMixer
{
    public static void WriteRestPose(Span<Vector4> rows)
    {
        for (int i = 0; i + 2 < rows.Length; i += 3)
        {
            rows[i] = Vector4.UnitX;
            rows[i + 1] = Vector4.UnitY;
            rows[i + 2] = Vector4.UnitZ;
        }
    }

    /// <summary>Writes the full-body pose of a layer.</summary>
    public static void Mix(Model model, in AnimatorLayer layer, Span<Vector4> rows)
    {
        if (layer.Clip == null && layer.Previous == null)
        {
            WriteRestPose(rows);
            return;
        }

        // With only one clip there is nothing to blend, so it shows at full strength and the
        // layer's weight is ignored.
        var current = new ClipSample(layer.Clip ?? layer.Previous!, layer.Clip == null ? layer.PreviousTime : layer.Time, model);
        if (layer.Previous == null || layer.Clip == null)
        {
            for (int i = 0; i < rows.Length; i++)
            {
                rows[i] = current.Row(i);
            }

            return;
        }

        var previous = new ClipSample(layer.Previous, layer.PreviousTime, model);
        for (int i = 0; i < rows.Length; i++)
        {
            rows[i] = Vector4.Lerp(previous.Row(i), current.Row(i), layer.Weight);
        }
    }

    /// <summary>Blends a layer over the upper body of an existing pose, keeping it attached to that pose's waist.</summary>
    public static void MixUpperBody(Model model, in AnimatorLayer layer, Span<Vector4> rows)
    {
        // Without a previous or current clip, the layer fades from or to the base pose.
        if (layer.Previous != null)
        {
            // During a change of clips the previous one goes on at full strength, and the current
            // one then covers it by the weight: 0.25 leaves 0.75 of the previous. With no current
            // clip, 0.25 also leaves 0.75 of the previous, over the base pose.
            BlendUpperBody(model, layer.Previous, layer.PreviousTime, layer.Clip == null ? 1 - layer.Weight : 1, rows);
        }

        if (layer.Clip != null)
        {
            BlendUpperBody(model, layer.Clip, layer.Time, layer.Weight, rows);
        }
    }

    private static void BlendUpperBody(Model model, AnimationClip clip, float time, float weight, Span<Vector4> rows)
    {
        var sample = new ClipSample(clip, time, model);
        int waist = model.Waist;
        // Without a waist there is nothing to attach to, so the clip blends over all bones.
        if (waist < 0)
        {
            for (int i = 0; i < rows.Length; i++)
            {
                rows[i] = Vector4.Lerp(rows[i], sample.Row(i), weight);
            }

            return;
        }

        // Takes out the clip's own waist movement and puts in that of the existing pose, so that
        // the chest doesn't come away from the hips.
        Matrix4x4.Invert(ToMatrix(sample.Row(waist * 3), sample.Row(waist * 3 + 1), sample.Row(waist * 3 + 2)), out var inverseWaist);
        var reparent = inverseWaist * ToMatrix(rows[waist * 3], rows[waist * 3 + 1], rows[waist * 3 + 2]);
        foreach (int bone in model.UpperBody)
        {
            int row = bone * 3;
            var x = sample.Row(row);
            var y = sample.Row(row + 1);
            var z = sample.Row(row + 2);
            // This is the sampled matrix times reparent, written out on rows. The translation of
            // reparent is added to W alone.
            rows[row] = Vector4.Lerp(rows[row], x * reparent.M11 + y * reparent.M21 + z * reparent.M31 + new Vector4(0, 0, 0, reparent.M41), weight);
            rows[row + 1] = Vector4.Lerp(rows[row + 1], x * reparent.M12 + y * reparent.M22 + z * reparent.M32 + new Vector4(0, 0, 0, reparent.M42), weight);
            rows[row + 2] = Vector4.Lerp(rows[row + 2], x * reparent.M13 + y * reparent.M23 + z * reparent.M33 + new Vector4(0, 0, 0, reparent.M43), weight);
        }
    }

    /// <summary>
    /// Turns the rows into columns, because System.Numerics multiplies row vectors and keeps the
    /// translation in the fourth row.
    /// </summary>
    private static Matrix4x4 ToMatrix(Vector4 x, Vector4 y, Vector4 z) =>
        new(x.X, y.X, z.X, 0, x.Y, y.Y, z.Y, 0, x.Z, y.Z, z.Z, 0, x.W, y.W, z.W, 1);

    /// <summary>Interpolates between the two baked poses around a clip time.</summary>
    private readonly ref struct ClipSample
    {
        private readonly ReadOnlySpan<Vector4> _low, _high;
        private readonly float _weight;

        public ClipSample(AnimationClip clip, float time, Model model)
        {
            // Times outside the clip hold its first or last pose. A value of 2.25 means a quarter
            // of the way from pose 2 to pose 3.
            float pose = Math.Clamp(time * AnimationClip.PosesPerSecond, 0, clip.PoseCount - 1);
            int first = (int)pose;
            int size = model.BoneCount * 3;
            _low = clip.Poses.AsSpan(first * size, size);
            // The last pose has no successor and is blended with itself.
            _high = clip.Poses.AsSpan(Math.Min(first + 1, clip.PoseCount - 1) * size, size);
            _weight = pose - first;
        }

        public Vector4 Row(int index) => Vector4.Lerp(_low[index], _high[index], _weight);
    }
}
