using System.Numerics;
using System.Text.Json;

namespace Engine;

/// <summary>A node of a glTF file: a bone, or what holds the mesh.</summary>
internal sealed class ModelNode
{
    public string Name = "";
    public int Parent = -1, Mesh = -1, Skin = -1;
    public Vector3 Position, Scale = Vector3.One;
    public Quaternion Rotation = Quaternion.Identity;

    /// <summary>The same at the moment of a clip that is being worked out.</summary>
    public Vector3 PosedPosition, PosedScale;
    public Quaternion PosedRotation;

    /// <summary>Its place in the file's space, at rest.</summary>
    public Matrix4x4 Global;

    public static ModelNode[] ReadAll(GlbFile file)
    {
        var nodes = file.ReadAll("nodes", item => new ModelNode
        {
            Name = item.TryGetProperty("name", out var name) ? name.GetString()! : "",
            Mesh = GlbFile.Int(item, "mesh", -1),
            Skin = GlbFile.Int(item, "skin", -1),
            Position = ReadVector(item, "translation", Vector3.Zero),
            Scale = ReadVector(item, "scale", Vector3.One),
            Rotation = item.TryGetProperty("rotation", out var turn)
                ? new(turn[0].GetSingle(), turn[1].GetSingle(), turn[2].GetSingle(), turn[3].GetSingle())
                : Quaternion.Identity,
        });

        FindParents(nodes, file.Root.GetProperty("nodes"));
        FindPlaces(nodes);
        return nodes;
    }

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

    private static void FindPlaces(ModelNode[] nodes)
    {
        foreach (var node in nodes)
        {
            node.Global = node.Place;
            int steps = 0;
            for (int above = node.Parent; above >= 0; above = nodes[above].Parent)
            {
                node.Global *= nodes[above].Place;
                if (++steps > nodes.Length)
                {
                    throw new InvalidDataException("its nodes hang on each other in a circle");
                }
            }
        }
    }

    private Matrix4x4 Place => PlaceOf(Scale, Rotation, Position);

    public static Matrix4x4 PlaceOf(Vector3 scale, Quaternion rotation, Vector3 position)
    {
        var place = Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rotation);
        place.Translation = position;
        return place;
    }

    private static Vector3 ReadVector(JsonElement item, string name, Vector3 fallback) =>
        item.TryGetProperty(name, out var value) ? new(value[0].GetSingle(), value[1].GetSingle(), value[2].GetSingle()) : fallback;
}
