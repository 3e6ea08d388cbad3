/*
 * Reads the archer model from the test content and checks its size, clips, events and bones, then
 * feeds the reader compressed and corrupt copies. Models come either through Assets, which needs
 * the host with its content folder, or straight from ModelReader when the file lies in a temporary
 * folder.
 */
using System.IO.Compression;

namespace Engine.Tests;

public sealed class ModelTests : IDisposable
{
    private readonly Host _host = new(new HostOptions { ContentFolder = TestContent.Folder });

    public void Dispose() => _host.Dispose();

    [Fact]
    public void ReadsAWarriorWithItsClips()
    {
        var archer = Assets.Get<Model>("archer");
        Assert.InRange(archer.Bounds.Max.Y, 1.5f, 1.8f);
        Assert.InRange(archer.Bounds.Min.Y, -0.1f, 0.1f);
        Assert.Equal(0.6f, archer["attack"].Length, 3);
        Assert.True(archer["run"].Loops);
        Assert.False(archer["die"].Loops);
        Assert.Equal(("shoot", "AttackSpeed"), (archer["attack"].Events[0].Name, archer["attack"].SpeedParameter));
        Assert.Equal(0.24f, archer["attack"].Events[0].Time, 3);

        // The message has to name both the model and the clip, so that a wrong clip name can be
        // traced.
        var missing = Assert.Throws<KeyNotFoundException>(() => archer["dance"]);
        Assert.Contains("archer", missing.Message);
        Assert.Contains("dance", missing.Message);
    }

    [Fact]
    public void BonesMoveWithTheClipAndAreNotMirrored()
    {
        var view = new ModelView { Model = Assets.Get<Model>("archer") };
        var animator = new Animator();
        // The offset of 10 shows that PositionOf answers in world space. A mirrored skeleton would
        // put the right hand below 10 instead of above it.
        Scenes.Add(new SceneObject { Components = [view, animator], LocalPosition = new(10, 0, 0) });

        // Facing +Z, the right hand is at +X and hangs below the head.
        var rest = view.PositionOf("hand.R");
        Assert.InRange(rest.X, 10.2f, 10.5f);
        Assert.InRange(rest.Y, 0.3f, 0.7f);

        animator.Play("cheer");
        _host.Run(0.3f);
        var raised = view.PositionOf("hand.R");
        Assert.True(raised.Y > rest.Y + 0.3f, $"The hand should be raised, but is at {raised}.");
    }

    [Fact]
    public void ReadsCompressedModelsOfABuildForPlayers()
    {
        using var folder = new TemporaryFolder();
        using var file = new MemoryStream();
        // The inner block closes the gzip stream before the bytes are taken; until then the end of
        // the compressed data is not written. ToArray still works on the closed memory stream.
        using (var gzip = new GZipStream(file, CompressionLevel.Optimal))
        {
            gzip.Write(File.ReadAllBytes(Path.Combine(TestContent.Folder, "models", "archer.glb")));
        }

        // The name is that of a plain model, so it gives the reader no hint that the content is
        // compressed.
        folder.Write("models/archer.glb", file.ToArray());
        var archer = ModelReader.Read(new(_host.Assets, "archer", folder.PathOf("models/archer.glb")));
        Assert.Equal(Assets.Get<Model>("archer").Vertices, archer.Vertices);
    }

    /// <summary>
    /// Three bytes cannot hold a glTF header, while the first 5000 bytes of a real file start with
    /// a valid one and then break off. The two cases have to be told apart in the message.
    /// </summary>
    [Theory]
    [InlineData("", "not a binary glTF 2 file")]
    [InlineData("cut", "the file is truncated or corrupt")]
    public void CorruptFileThrowsWithTheReason(string damage, string message)
    {
        using var folder = new TemporaryFolder();
        byte[] whole = File.ReadAllBytes(Path.Combine(TestContent.Folder, "models", "archer.glb"));
        folder.Write("models/broken.glb", damage == "" ? [1, 2, 3] : whole[..5000]);
        var exception = Assert.Throws<InvalidDataException>(() => ModelReader.Read(new(_host.Assets, "broken", folder.PathOf("models/broken.glb"))));
        Assert.Contains(message, exception.Message);
    }
}
