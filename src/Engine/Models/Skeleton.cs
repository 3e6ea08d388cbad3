using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Engine;

/// <summary>Reads the bones of a glTF skin and bakes its animations into poses.</summary>
internal sealed class Skeleton
{
    private readonly GlbFile file;
    private readonly ModelNode[] nodes;
    private readonly int[] order, bones;
    private readonly Matrix4x4[] inverseBind;

    public Skeleton(GlbFile file, ModelNode[] nodes, int skin)
    {
        (this.file, this.nodes) = (file, nodes);
        var skinJson = file.Root.GetProperty("skins")[skin];
        bones = [.. skinJson.GetProperty("joints").EnumerateArray().Select(joint => joint.GetInt32())];
        inverseBind = file.Read<Matrix4x4>(skinJson.GetProperty("inverseBindMatrices").GetInt32());
        order = [.. Enumerable.Range(0, nodes.Length).OrderBy(Depth)];
        Names = [.. bones.Select(bone => nodes[bone].Name)];
        Joints = [.. inverseBind.Select(JointOf)];
        UpperBody = [.. Enumerable.Range(0, bones.Length).Where(bone => IsUpperBody(bones[bone]))];
        int chest = Array.IndexOf(Names, "chest");
        Waist = chest < 0 ? -1 : Array.IndexOf(bones, nodes[bones[chest]].Parent);
        if (bones.Length > Model.MostBones)
        {
            throw new InvalidDataException($"{bones.Length} bones exceed the limit of {Model.MostBones}");
        }
    }

    public string[] Names { get; }

    /// <summary>Joint positions in the rest pose.</summary>
    public Vector3[] Joints { get; }

    /// <summary>The chest bone and its descendants.</summary>
    public int[] UpperBody { get; }

    /// <summary>The parent bone of the chest, or -1.</summary>
    public int Waist { get; }

    public Clip[] ReadClips(ClipSettings settings) => file.ReadAll("animations", item => ReadClip(item, settings));

    private Clip ReadClip(JsonElement animation, ClipSettings settings)
    {
        var tracks = ReadTracks(animation);
        float length = tracks.Length == 0 ? 0 : tracks.Max(track => track.Times[^1]);
        int count = (int)MathF.Round(length * Clip.PosesPerSecond) + 1;
        var poses = new Vector4[count * bones.Length * 3];
        var transforms = new Matrix4x4[nodes.Length];
        for (int pose = 0; pose < count; pose++)
        {
            WritePose(tracks, pose / (float)Clip.PosesPerSecond, transforms, poses.AsSpan(pose * bones.Length * 3, bones.Length * 3));
        }

        return settings.Make(animation.GetProperty("name").GetString()!, length, poses, count);
    }

    private Track[] ReadTracks(JsonElement animation)
    {
        var samplers = animation.GetProperty("samplers");
        var tracks = new List<Track>();
        foreach (var channel in animation.GetProperty("channels").EnumerateArray())
        {
            var sampler = samplers[channel.GetProperty("sampler").GetInt32()];
            var target = channel.GetProperty("target");
            string path = target.GetProperty("path").GetString()!;
            int output = sampler.GetProperty("output").GetInt32();
            tracks.Add(new Track
            {
                Node = GlbFile.Int(target, "node"),
                Property = path[0],
                IsStepped = sampler.TryGetProperty("interpolation", out var interpolation) && interpolation.GetString() == "STEP",
                Times = file.Read<float>(sampler.GetProperty("input").GetInt32()),
                Values = path == "rotation"
                    ? file.Read<Vector4>(output)
                    : [.. file.Read<Vector3>(output).Select(value => new Vector4(value, 0))],
            });
        }

        return [.. tracks];
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)] // called thousands of times during loading, too early for tiered compilation
    private void WritePose(Track[] tracks, float seconds, Matrix4x4[] transforms, Span<Vector4> rows)
    {
        foreach (var node in nodes)
        {
            (node.PosedPosition, node.PosedRotation, node.PosedScale) = (node.Position, node.Rotation, node.Scale);
        }

        foreach (var track in tracks)
        {
            track.Apply(nodes[track.Node], seconds);
        }

        foreach (int index in order)
        {
            var node = nodes[index];
            var transform = ModelNode.PlaceOf(node.PosedScale, node.PosedRotation, node.PosedPosition);
            transforms[index] = node.Parent < 0 ? transform : transform * transforms[node.Parent];
        }

        for (int bone = 0; bone < bones.Length; bone++)
        {
            // Mirror along X: negate both the input and the output X.
            var m = inverseBind[bone] * transforms[bones[bone]];
            rows[bone * 3] = new(m.M11, -m.M21, -m.M31, -m.M41);
            rows[bone * 3 + 1] = new(-m.M12, m.M22, m.M32, m.M42);
            rows[bone * 3 + 2] = new(-m.M13, m.M23, m.M33, m.M43);
        }
    }

    private int Depth(int node)
    {
        int depth = 0;
        for (int ancestor = nodes[node].Parent; ancestor >= 0; ancestor = nodes[ancestor].Parent)
        {
            depth++;
        }

        return depth;
    }

    private bool IsUpperBody(int start)
    {
        for (int node = start; node >= 0; node = nodes[node].Parent)
        {
            if (nodes[node].Name == "chest")
            {
                return true;
            }
        }

        return false;
    }

    private static Vector3 JointOf(Matrix4x4 inverseBind) =>
        Matrix4x4.Invert(inverseBind, out var transform) ? transform.Translation * new Vector3(-1, 1, 1) : Vector3.Zero;

    /// <summary>The keyframes of one node's translation, rotation or scale.</summary>
    private sealed class Track
    {
        public int Node;
        public char Property;
        public bool IsStepped;
        public float[] Times = [];
        public Vector4[] Values = [];
        private int key;

        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        public void Apply(ModelNode node, float seconds)
        {
            key = seconds < Times[key] ? 0 : key;
            while (key < Times.Length - 2 && seconds >= Times[key + 1])
            {
                key++;
            }

            int next = Math.Min(key + 1, Times.Length - 1);
            float t = next == key ? 0 : Math.Clamp((seconds - Times[key]) / (Times[next] - Times[key]), 0, 1);
            t = IsStepped && t < 1 ? 0 : t;
            var (from, to) = (Values[key], Values[next]);
            switch (Property)
            {
                case 'r':
                    node.PosedRotation = Quaternion.Slerp(new(from.X, from.Y, from.Z, from.W), new(to.X, to.Y, to.Z, to.W), t);
                    break;
                case 't':
                    node.PosedPosition = Vector4.Lerp(from, to, t).AsVector3();
                    break;
                case 's':
                    node.PosedScale = Vector4.Lerp(from, to, t).AsVector3();
                    break;
            }
        }
    }
}
