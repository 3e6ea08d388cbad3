/*
 * Checks that model detail levels get simpler as the size on screen shrinks, and that stored
 * levels match their models. The first test asks one model for meshes at several sizes, the second
 * reads each .lod file in the test content.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class DetailLevelTests
{
    [Fact]
    public void SmallerModelsHaveFewerTriangles()
    {
        using var host = new Host(new HostOptions());
        var model = Assets.Get<Model>("medieval_1");
        Assert.Same(model, model.DetailLevels.Select(LodSide.Back, 1000));

        var sizes = new[] { 100, 50, 20 };
        int[] counts = [.. sizes.Select(size => model.DetailLevels.Select(LodSide.Back, size).Indices.Length)];
        Assert.Equal(counts.OrderDescending(), counts);
        // At least one triangle must remain, and at most a third of the full index count.
        Assert.InRange(counts[1], 3, model.Indices.Length / 3);
        Assert.InRange(model.DetailLevels.Select(LodSide.Front, 50).Indices.Length, counts[1], model.Indices.Length / 2); // crowds are seen from behind
    }

    /// <summary>Fails for a model that was built without its levels of detail.</summary>
    [Fact]
    public void EveryLevelFitsItsModel()
    {
        using var host = new Host(new HostOptions());
        string[] files = Directory.GetFiles(Path.Combine(TestContent.Folder, "models"), "*.lod");
        Assert.NotEmpty(files);
        Assert.All(files, static file =>
        {
            var model = Assets.Get<Model>(Path.GetFileNameWithoutExtension(file));
            // Takes the level meant for the closest view. Its two bounding corners together may
            // stray by 15% of the model's diagonal.
            var finest = LodFile.Read(file, model).MaxBy(static lod => lod.PixelsPerUnit);
            float difference = Vector3.Distance(model.Bounds.Min, finest.Mesh.Bounds.Min) + Vector3.Distance(model.Bounds.Max, finest.Mesh.Bounds.Max);
            Assert.InRange(difference / model.Bounds.Size.Length(), 0, 0.15f);
        });
    }
}
