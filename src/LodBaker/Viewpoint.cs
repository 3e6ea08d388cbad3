using System.Numerics;
using Engine;

namespace LodBaker;

/// <summary>Projects a model in one pose from one side, without perspective.</summary>
internal sealed class Viewpoint
{
    /// <summary>From each bone's rest pose to the view: right, up and away, in the model's units.</summary>
    private readonly Matrix4x4[] _bones;

    /// <param name="yaw">0 looks at the model's back.</param>
    /// <param name="pitch">How far down it looks.</param>
    /// <param name="moment">Chooses the pose, from 0 to 1.</param>
    public Viewpoint(Model model, float yaw, float pitch, float moment)
    {
        var forward = new Vector3(MathF.Sin(yaw) * MathF.Cos(pitch), -MathF.Sin(pitch), MathF.Cos(yaw) * MathF.Cos(pitch));
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, forward));
        var up = Vector3.Cross(forward, right);
        var view = new Matrix4x4(right.X, up.X, forward.X, 0, right.Y, up.Y, forward.Y, 0, right.Z, up.Z, forward.Z, 0, 0, 0, 0, 1);
        var rows = PoseOf(model, moment);
        _bones = new Matrix4x4[rows.Length / 3];
        for (int i = 0; i < _bones.Length; i++)
        {
            Vector4 x = rows[i * 3], y = rows[i * 3 + 1], z = rows[i * 3 + 2];
            _bones[i] = new Matrix4x4(x.X, y.X, z.X, 0, x.Y, y.Y, z.Y, 0, x.Z, y.Z, z.Z, 0, x.W, y.W, z.W, 1) * view;
        }
    }

    public Vector3 Project(in ModelVertex vertex)
    {
        float weight = (vertex.Bones >> 16 & 0xFF) / 255f;
        var position = Vector3.Transform(vertex.Position, _bones[vertex.Bones & 0xFF]);
        return weight > 0 ? Vector3.Lerp(position, Vector3.Transform(vertex.Position, _bones[vertex.Bones >> 8 & 0xFF]), weight) : position;
    }

    private static ReadOnlySpan<Vector4> PoseOf(Model model, float moment)
    {
        var rows = new Vector4[model.BoneCount * 3];
        PoseMixer.WriteRestPose(rows);
        if (model.Clips.Count == 0)
        {
            return rows;
        }

        float time = moment * model.Clips.Count;
        var clip = model.Clips[(int)time % model.Clips.Count];
        return clip.Poses.AsSpan((int)(time % 1 * clip.PoseCount) * rows.Length, rows.Length);
    }
}
