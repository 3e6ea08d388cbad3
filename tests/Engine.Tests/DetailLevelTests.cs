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
        foreach (float error in (float[])[diagonal / 80, diagonal / 30])
        {
            var copy = model.DetailLevels.Select(error);
            Assert.InRange(copy.Indices.Length, 3, indexCount * 0.7f);
            Assert.Subset(model.Vertices.ToHashSet(), copy.Vertices.ToHashSet());
            Assert.InRange(Vector3.Distance(model.Bounds.Min, copy.Bounds.Min) + Vector3.Distance(model.Bounds.Max, copy.Bounds.Max), 0, error * 2);
            indexCount = copy.Indices.Length;
        }
    }
}
