using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Engine;

/// <summary>The bones of a glTF file, and its clips worked out as poses.</summary>
internal sealed class Skeleton
{
    private readonly GlbFile file;
    private readonly ModelNode[] nodes;
    private readonly int[] order, bones;
    private readonly Matrix4x4[] toBone;

    public Skeleton(GlbFile file, ModelNode[] nodes, int skin)
    {
        (this.file, this.nodes) = (file, nodes);
        var description = file.Root.GetProperty("skins")[skin];
        bones = [.. description.GetProperty("joints").EnumerateArray().Select(joint => joint.GetInt32())];
        toBone = file.Read<Matrix4x4>(description.GetProperty("inverseBindMatrices").GetInt32());
        order = [.. Enumerable.Range(0, nodes.Length).OrderBy(Depth)];
        Names = [.. bones.Select(bone => nodes[bone].Name)];
        Joints = [.. toBone.Select(JointOf)];
        UpperBody = [.. Enumerable.Range(0, bones.Length).Where(bone => IsUpper(bones[bone]))];
        int chest = Array.IndexOf(Names, "chest");
        Waist = chest < 0 ? -1 : Array.IndexOf(bones, nodes[bones[chest]].Parent);
        if (bones.Length > Model.MostBones)
        {
            throw new InvalidDataException($"it has {bones.Length} bones, more than {Model.MostBones}");
        }
    }

    public string[] Names { get; }

    /// <summary>Where each bone begins, at rest.</summary>
    public Vector3[] Joints { get; }

    /// <summary>The chest and all that hangs on it.</summary>
    public int[] UpperBody { get; }

    /// <summary>What the chest hangs on, or -1.</summary>
    public int Waist { get; }

    public Clip[] ReadClips(ClipSettings settings) => file.ReadAll("animations", item => ReadClip(item, settings));

    private Clip ReadClip(JsonElement animation, ClipSettings settings)
    {
        var tracks = ReadTracks(animation);
        float length = tracks.Length == 0 ? 0 : tracks.Max(track => track.Times[^1]);
        int count = (int)MathF.Round(length * Clip.PosesPerSecond) + 1;
        var poses = new Vector4[count * bones.Length * 3];
        var places = new Matrix4x4[nodes.Length];
        for (int pose = 0; pose < count; pose++)
        {
            WritePose(tracks, pose / (float)Clip.PosesPerSecond, places, poses.AsSpan(pose * bones.Length * 3, bones.Length * 3));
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
                Part = path[0],
                Jumps = sampler.TryGetProperty("interpolation", out var way) && way.GetString() == "STEP",
                Times = file.Read<float>(sampler.GetProperty("input").GetInt32()),
                Values = path == "rotation"
                    ? file.Read<Vector4>(output)
                    : [.. file.Read<Vector3>(output).Select(value => new Vector4(value, 0))],
            });
        }

        return [.. tracks];
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)] // it runs only while models are read, and then thousands of times
    private void WritePose(Track[] tracks, float seconds, Matrix4x4[] places, Span<Vector4> rows)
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
            var place = ModelNode.PlaceOf(node.PosedScale, node.PosedRotation, node.PosedPosition);
            places[index] = node.Parent < 0 ? place : place * places[node.Parent];
        }

        for (int bone = 0; bone < bones.Length; bone++)
        {
            // Mirrored: x changes its sign where it goes in and where it comes out.
            var m = toBone[bone] * places[bones[bone]];
            rows[bone * 3] = new(m.M11, -m.M21, -m.M31, -m.M41);
            rows[bone * 3 + 1] = new(-m.M12, m.M22, m.M32, m.M42);
            rows[bone * 3 + 2] = new(-m.M13, m.M23, m.M33, m.M43);
        }
    }

    private int Depth(int node)
    {
        int depth = 0;
        for (int above = nodes[node].Parent; above >= 0; above = nodes[above].Parent)
        {
            depth++;
        }

        return depth;
    }

    private bool IsUpper(int start)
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

    private static Vector3 JointOf(Matrix4x4 toBone) =>
        Matrix4x4.Invert(toBone, out var place) ? place.Translation * new Vector3(-1, 1, 1) : Vector3.Zero;

    /// <summary>How one part of a node's place changes with time.</summary>
    private sealed class Track
    {
        public int Node;
        public char Part;
        public bool Jumps;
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
            float share = next == key ? 0 : Math.Clamp((seconds - Times[key]) / (Times[next] - Times[key]), 0, 1);
            share = Jumps && share < 1 ? 0 : share;
            var (from, to) = (Values[key], Values[next]);
            switch (Part)
            {
                case 'r':
                    node.PosedRotation = Quaternion.Slerp(new(from.X, from.Y, from.Z, from.W), new(to.X, to.Y, to.Z, to.W), share);
                    break;
                case 't':
                    node.PosedPosition = Vector4.Lerp(from, to, share).AsVector3();
                    break;
                case 's':
                    node.PosedScale = Vector4.Lerp(from, to, share).AsVector3();
                    break;
            }
        }
    }
}
