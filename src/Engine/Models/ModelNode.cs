/*
 * Turns the node list of a glTF file into an array and works out where the nodes stand in model
 * space. ReadAll first reads the local transforms, then links children to parents, and only then
 * multiplies the transforms up the hierarchy, because that last step follows the parent links.
 * Parents are stored as positions in the array, so its order must stay that of the file.
 */
using System.Numerics;
using System.Text.Json;

namespace Engine;

/// <summary>A glTF node: a bone or the mesh's node.</summary>
internal sealed class ModelNode
{
    public string Name = "";
    /// <summary>
    /// Indices into the file's lists; -1 means none.
    /// </summary>
    public int Parent = -1, Mesh = -1, Skin = -1;
    public Vector3 Position;
    public Vector3 Scale = Vector3.One;
    public Quaternion Rotation = Quaternion.Identity;

    /// <summary>The local transform at the clip time that is being baked.</summary>
    public Vector3 PosedPosition, PosedScale;
    public Quaternion PosedRotation;

    /// <summary>The model-space transform in the rest pose.</summary>
    public Matrix4x4 GlobalTransform;

    public static ModelNode[] ReadAll(GlbFile file)
    {
        var nodes = file.ReadAll("nodes", item => new ModelNode
        {
            Name = item.TryGetProperty("name", out var name) ? name.GetString()! : "",
            Mesh = GlbFile.GetInt(item, "mesh", -1),
            Skin = GlbFile.GetInt(item, "skin", -1),
            Position = ReadVector(item, "translation", Vector3.Zero),
            Scale = ReadVector(item, "scale", Vector3.One),
            Rotation = item.TryGetProperty("rotation", out var quaternion)
                ? new(quaternion[0].GetSingle(), quaternion[1].GetSingle(), quaternion[2].GetSingle(), quaternion[3].GetSingle())
                : Quaternion.Identity,
        });

        FindParents(nodes, file.Root.GetProperty("nodes"));
        ComputeGlobalTransforms(nodes);
        return nodes;
    }

    /// <summary>
    /// glTF lists children, but the transforms are computed upwards, so the links are turned round
    /// here. A node that no other lists keeps -1 and is a root.
    /// </summary>
    private static void FindParents(ModelNode[] nodes, JsonElement items)
    {
        int index = 0;
        foreach (var item in items.EnumerateArray())
        {
            if (item.TryGetProperty("children", out var children))
            {
                foreach (var child in children.EnumerateArray())
                {
                    nodes[child.GetInt32()].Parent = index;
                }
            }

            index++;
        }
    }

    private static void ComputeGlobalTransforms(ModelNode[] nodes)
    {
        // Local transforms are multiplied, not global ones, so a child may come before its parent
        // in the file.
        foreach (var node in nodes)
        {
            node.GlobalTransform = node.LocalTransform;
            int steps = 0;
            for (int ancestor = node.Parent; ancestor >= 0; ancestor = nodes[ancestor].Parent)
            {
                // Vectors are rows, so the parent's transform goes on the right and applies after
                // the child's.
                node.GlobalTransform *= nodes[ancestor].LocalTransform;
                // Without a cycle a node has fewer ancestors than there are nodes, so this limit
                // is never reached.
                if (++steps > nodes.Length)
                {
                    throw new InvalidDataException("the node hierarchy has a cycle");
                }
            }
        }
    }

    private Matrix4x4 LocalTransform => Compose(Scale, Rotation, Position);

    public static Matrix4x4 Compose(Vector3 scale, Quaternion rotation, Vector3 position)
    {
        // Scale comes first, then rotation, then position. Neither matrix moves anything, so the
        // translation can simply be set: scale 2 and position (5, 0, 0) take (1, 0, 0) to (7, 0,
        // 0).
        var transform = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rotation);
        transform.Translation = position;
        return transform;
    }

    private static Vector3 ReadVector(JsonElement item, string name, Vector3 fallback) =>
        item.TryGetProperty(name, out var value) ? new(value[0].GetSingle(), value[1].GetSingle(), value[2].GetSingle()) : fallback;
}
