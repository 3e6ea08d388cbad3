/*
 * Resolves the joints of a skin to nodes, then samples each animation at a fixed rate into matrix
 * rows that PoseMixer can blend. For each pose, WritePose resets the nodes, lets the tracks
 * overwrite their posed values, multiplies the transforms down the tree and writes the mirrored
 * result. The posed values live in the shared nodes and each track remembers its last key, so
 * poses of one skeleton must be baked one after another.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace Engine;

/// <summary>Reads the bones of a glTF skin and bakes its animations into poses.</summary>
internal sealed class Skeleton
{
    private readonly GlbFile _file;
    private readonly ModelNode[] _nodes;
    /// <summary>
    /// _order lists node indices with parents before children. _bones gives the node index of each
    /// bone; a bone's number is its place in the skin's joint list.
    /// </summary>
    private readonly int[] _order, _bones;
    private readonly Matrix4x4[] _inverseBind;

    public Skeleton(GlbFile file, ModelNode[] nodes, int skin)
    {
        (_file, _nodes) = (file, nodes);
        var skinJson = file.Root.GetProperty("skins")[skin];
        _bones = [.. skinJson.GetProperty("joints").EnumerateArray().Select(joint => joint.GetInt32())];
        _inverseBind = file.Read<Matrix4x4>(skinJson.GetProperty("inverseBindMatrices").GetInt32());
        // Sorting by depth guarantees that a parent's transform is ready when WritePose reaches
        // its children.
        _order = [.. Enumerable.Range(0, nodes.Length).OrderBy(Depth)];
        Names = [.. _bones.Select(bone => nodes[bone].Name)];
        Joints = [.. _inverseBind.Select(JointOf)];
        // These are bone numbers, not node indices, since PoseMixer uses them to find rows.
        UpperBody = [.. Enumerable.Range(0, _bones.Length).Where(bone => IsUpperBody(_bones[bone]))];
        int chest = Array.IndexOf(Names, "chest");
        // Also -1 if the chest's parent node is not a joint of the skin. PoseMixer then blends the
        // whole body.
        Waist = chest < 0 ? -1 : Array.IndexOf(_bones, nodes[_bones[chest]].Parent);
        if (_bones.Length > Model.MaxBones)
        {
            throw new InvalidDataException($"{_bones.Length} bones exceed the limit of {Model.MaxBones}");
        }
    }

    public string[] Names { get; }

    /// <summary>Joint positions in the rest pose.</summary>
    public Vector3[] Joints { get; }

    /// <summary>The chest bone and its descendants.</summary>
    public int[] UpperBody { get; }

    /// <summary>The parent bone of the chest, or -1.</summary>
    public int Waist { get; }

    public AnimationClip[] ReadClips(ClipSettings settings) => _file.ReadAll("animations", item => ReadClip(item, settings));

    private AnimationClip ReadClip(JsonElement animation, ClipSettings settings)
    {
        var tracks = ReadTracks(animation);
        // The longest track sets the length; shorter ones hold their last value.
        float length = tracks.Length == 0 ? 0 : tracks.Max(track => track.Times[^1]);
        // One more than the number of steps, because there is a pose at both ends. An animation
        // without tracks gets a single pose.
        int count = (int)MathF.Round(length * AnimationClip.PosesPerSecond) + 1;
        // Stored pose by pose, with three rows per bone. ClipSample relies on this layout.
        var poses = new Vector4[count * _bones.Length * 3];
        var transforms = new Matrix4x4[_nodes.Length];
        for (int pose = 0; pose < count; pose++)
        {
            WritePose(tracks, pose / (float)AnimationClip.PosesPerSecond, transforms, poses.AsSpan(pose * _bones.Length * 3, _bones.Length * 3));
        }

        // Intern may return an equal array that other clips already use, so the poses must not be
        // changed from here on.
        return settings.CreateClip(animation.GetProperty("name").GetString()!, length, SharedPoses.Intern(poses), count);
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
            // Translations and scales get a W of 0, so that all tracks can share one value type.
            // Apply tells the properties apart by the first letter of the path.
            tracks.Add(new Track
            {
                Node = GlbFile.GetInt(target, "node"),
                Property = path[0],
                IsStepped = sampler.TryGetProperty("interpolation", out var interpolation) && interpolation.GetString() == "STEP",
                Times = _file.Read<float>(sampler.GetProperty("input").GetInt32()),
                Values = path == "rotation"
                    ? _file.Read<Vector4>(output)
                    : [.. _file.Read<Vector3>(output).Select(value => new Vector4(value, 0))],
            });
        }

        return [.. tracks];
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)] // called thousands of times during loading, too early for tiered compilation
    private void WritePose(Track[] tracks, float seconds, Matrix4x4[] transforms, Span<Vector4> rows)
    {
        // A track sets only its own property, so without this reset the other values would carry
        // over from the pose or clip baked before.
        foreach (var node in _nodes)
        {
            node.PosedPosition = node.Position;
            node.PosedRotation = node.Rotation;
            node.PosedScale = node.Scale;
        }

        foreach (var track in tracks)
        {
            track.Apply(_nodes[track.Node], seconds);
        }

        foreach (int index in _order)
        {
            var node = _nodes[index];
            var transform = ModelNode.Compose(node.PosedScale, node.PosedRotation, node.PosedPosition);
            // With row vectors the node's own transform comes first and its parent's second.
            transforms[index] = node.Parent < 0 ? transform : transform * transforms[node.Parent];
        }

        for (int bone = 0; bone < _bones.Length; bone++)
        {
            // Mirror along X: negate both the input and the output X.
            var m = _inverseBind[bone] * transforms[_bones[bone]];
            // Each row holds a column of m. M11 is negated twice and so keeps its sign, and a
            // translation of (2, 3, 4) becomes (-2, 3, 4).
            rows[bone * 3] = new(m.M11, -m.M21, -m.M31, -m.M41);
            rows[bone * 3 + 1] = new(-m.M12, m.M22, m.M32, m.M42);
            rows[bone * 3 + 2] = new(-m.M13, m.M23, m.M33, m.M43);
        }
    }

    /// <summary>
    /// Counts the ancestors: 0 for a root, 2 for its grandchild.
    /// </summary>
    private int Depth(int node)
    {
        int depth = 0;
        for (int ancestor = _nodes[node].Parent; ancestor >= 0; ancestor = _nodes[ancestor].Parent)
        {
            depth++;
        }

        return depth;
    }

    /// <summary>
    /// The walk begins at the node itself, so the chest counts as part of the upper body.
    /// </summary>
    private bool IsUpperBody(int start)
    {
        for (int node = start; node >= 0; node = _nodes[node].Parent)
        {
            if (_nodes[node].Name == "chest")
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>
    /// Inverting the inverse bind matrix gives the joint's place in the model, mirrored along X
    /// like the poses. A matrix that can't be inverted gives the origin.
    /// </summary>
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
        /// <summary>
        /// The key found by the last call, so that rising times needn't search from the start.
        /// </summary>
        private int _key;

        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        public void Apply(ModelNode node, float seconds)
        {
            // When time has gone back, as at the start of a new search, begin again at the first
            // key.
            _key = seconds < Times[_key] ? 0 : _key;
            // Stops at the last but one key, so that a next key remains to blend towards. With a
            // single key the loop doesn't run.
            while (_key < Times.Length - 2 && seconds >= Times[_key + 1])
            {
                _key++;
            }

            int next = Math.Min(_key + 1, Times.Length - 1);
            // Clamping holds the end values outside the keys. A single key would divide zero by
            // zero, hence the check. Keys at 1 and 3 seconds give 0.25 at 1.5 seconds.
            float t = next == _key ? 0 : Math.Clamp((seconds - Times[_key]) / (Times[next] - Times[_key]), 0, 1);
            // A stepped track keeps the earlier value until the next key. Only at the last key
            // does t stay 1, since the loop moves past the others.
            t = IsStepped && t < 1 ? 0 : t;
            var from = Values[_key];
            var to = Values[next];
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
