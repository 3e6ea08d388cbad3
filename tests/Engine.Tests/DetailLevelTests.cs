using System.Numerics;

namespace Engine.Tests;

public sealed class DetailLevelTests
{
    [Fact]
    public void CoarserMeshesHaveFewerTrianglesAndKeepTheirShapeColoursAndBones()
    {
        using var host = new Host(new HostOptions());
        var model = Assets.Get<Model>("hero");
        float diagonal = model.Bounds.Size.Length();
        Assert.Same(model, model.DetailLevels.Select(diagonal / 1000));

        int indexCount = model.Indices.Length;
        foreach (float cellSize in (float[])[diagonal / 30, diagonal / 10])
        {
            var copy = model.DetailLevels.Select(cellSize);
            Assert.InRange(copy.Indices.Length, 3, indexCount - 1);
            Assert.All(copy.Vertices, vertex => Assert.Contains(model.Vertices, original =>
                original.Color == vertex.Color && (ushort)original.Bones == (ushort)vertex.Bones &&
                Vector3.Distance(original.Position, vertex.Position) <= cellSize * MathF.Sqrt(3)));
            indexCount = copy.Indices.Length;
        }
    }
}
