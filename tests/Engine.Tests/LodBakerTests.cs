/*
 * Bakes simplified meshes from a head made of cubes, stores levels of detail in a file and reads
 * them back, also from damaged files. Colours mark where a vertex came from, so a test can tell
 * which parts of the source survived. The baking test fills its vertex and index lists through the
 * local AddCube before it builds the model.
 */
using System.Numerics;
using LodBaker;

namespace Engine.Tests;

public sealed class LodBakerTests
{
    private const uint Skin = 0xFF80A0F0, Ink = 0xFF201010, Inside = 0xFF0000FF;

    [Fact]
    public void FlatSidesLoseTheirTrianglesHiddenPartsVanishAndAnEyeStays()
    {
        var vertices = new List<ModelVertex>();
        var indices = new List<ushort>();
        // The outer cube alone has 6 * 8 * 8 * 2 = 768 triangles, though 12 would describe its
        // shape. The second cube lies wholly inside it, and the third sticks out by 0.04 at
        // negative Z.
        AddCube(Vector3.Zero, 0.25f, 8, Skin);
        AddCube(Vector3.Zero, 0.15f, 1, Inside);
        AddCube(new(0.08f, 0.05f, -0.25f), 0.04f, 1, Ink); // on the side that the player sees

        var lods = Baker.Bake(new Model("head", [.. vertices], [.. indices]));

        Assert.Equal([LodSide.Back], lods.Select(static lod => lod.Side).Distinct());
        var mesh = lods.Last(static lod => lod.PixelsPerUnit >= 66).Mesh;
        Assert.InRange(mesh.Indices.Length / 3, 6, 40);
        // The three colours are at least 200 apart, so a tolerance of 60 allows for blending
        // without confusing them.
        Assert.Contains(mesh.Vertices, static vertex => Distance(vertex.Color, Ink) < 60);
        Assert.DoesNotContain(mesh.Vertices, static vertex => Distance(vertex.Color, Inside) < 60);

        void AddCube(Vector3 center, float radius, int cells, uint color)
        {
            Vector3[] normals = [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ];
            foreach (var normal in normals)
            {
                // Rotating the components of an axis vector gives another axis, which is
                // perpendicular to it.
                var right = new Vector3(normal.Y, normal.Z, normal.X);
                var up = Vector3.Cross(right, normal);
                for (int cell = 0; cell < cells * cells; cell++)
                {
                    // Each cell gets four vertices of its own, so neighbours share positions but
                    // no indices, and the baker has to join them itself.
                    int first = vertices.Count;
                    for (int corner = 0; corner < 4; corner++)
                    {
                        float x = cell % cells + corner % 2, y = cell / cells + corner / 2;
                        vertices.Add(new(center + (normal + right * (2 * x / cells - 1) + up * (2 * y / cells - 1)) * radius, color, 0, default));
                    }

                    indices.AddRange([.. new[] { 0, 1, 2, 2, 1, 3 }.Select(corner => (ushort)(first + corner))]);
                }
            }
        }
    }

    /// <summary>
    /// Positions may lose a little precision in the file, while colours, bones and the order of the
    /// indices have to survive exactly. All vertices have the same Z, so the model has no extent on
    /// that axis.
    /// </summary>
    [Fact]
    public void FilesKeepTheLevels()
    {
        ModelVertex[] vertices = [new(new(-1, 0, 5), Skin, 0x800102, default), new(new(1, 2, 5), Ink, 3, default), new(new(0, 1, 5), Ink, 0, default)];
        var model = new Model("triangle", vertices, [0, 2, 1, 1, 2, 0]) { Bones = ["root"] };
        using var folder = new TemporaryFolder();
        string file = folder.PathOf("triangle.lod");

        LodFile.Write(file, [new(LodSide.Front, 66, model)]);
        var lod = Assert.Single(LodFile.Read(file, model));

        Assert.Equal((LodSide.Front, 66), (lod.Side, lod.PixelsPerUnit));
        Assert.Equal(model.Indices, lod.Mesh.Indices);
        Assert.Equal(model.Bones, lod.Mesh.Bones);
        Assert.All(vertices.Zip(lod.Mesh.Vertices), static pair =>
        {
            Assert.InRange(Vector3.Distance(pair.First.Position, pair.Second.Position), 0, 0.001f);
            Assert.Equal((pair.First.Color, pair.First.Bones), (pair.Second.Color, pair.Second.Bones));
        });
    }

    /// <summary>
    /// An empty file and one cut after 100 bytes must both give no levels instead of an exception,
    /// with exactly one log line that names the file.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(100)]
    public void ADamagedFileLeavesTheWholeModel(int length)
    {
        using var folder = new TemporaryFolder();
        folder.Write("medieval_1.lod", File.ReadAllBytes(Path.Combine(TestContent.Folder, "models", "medieval_1.lod"))[..length]);
        using var host = new Host(new HostOptions());
        var lines = new List<LogLine>();
        Log.Sink = lines.Add;

        Assert.Empty(LodFile.Read(folder.PathOf("medieval_1.lod"), Assets.Get<Model>("medieval_1")));
        Assert.Contains("medieval_1.lod", Assert.Single(lines).ToString());
    }

    /// <summary>
    /// Compares the three low bytes as a point in colour space; the top byte is ignored.
    /// </summary>
    private static float Distance(uint a, uint b) =>
        Vector3.Distance(new(a & 255, a >> 8 & 255, a >> 16 & 255), new(b & 255, b >> 8 & 255, b >> 16 & 255));
}
