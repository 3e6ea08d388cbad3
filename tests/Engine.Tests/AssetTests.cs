namespace Engine.Tests;

public sealed class AssetTests : IDisposable
{
    private readonly TemporaryFolder _folder = new();
    private readonly Host _host;

    public AssetTests() => _host = new(new HostOptions { ContentFolder = _folder.Path });

    public void Dispose()
    {
        _host.Dispose();
        _folder.Dispose();
    }

    /// <summary>Load time in frames must not depend on machine load, or the same seed would give a different game.</summary>
    [Fact]
    public void AsyncLoadTakesOneFrameAndFailuresAreRetried()
    {
        var failed = LoadDuringAFrame();
        _host.RunUntil(() => failed.IsDone);
        Assert.Contains("models/archer.glb", failed.Error!.Message);
        Assert.Equal(2, _host.FrameNumber);

        _folder.Write("models/archer.glb", File.ReadAllBytes(Path.Combine(TestContent.Folder, "models", "archer.glb")));
        var loaded = LoadDuringAFrame();
        Assert.Same(loaded, Assets.Load<Model>("archer"));
        _host.RunUntil(() => loaded.IsDone);
        Assert.Same(loaded.Asset, Assets.Get<Model>("archer"));
        Assert.Equal(4, _host.FrameNumber);

        // As the game does. A load that begins between two frames may be quick enough to end in the first of them.
        LoadOperation<Model> LoadDuringAFrame()
        {
            LoadOperation<Model>? load = null;
            _host.Post(() => load = Assets.Load<Model>("archer"));
            _host.RunUntil(() => load != null);
            return load!;
        }
    }

    [Fact]
    public void UnknownLabelFailsToLoad()
    {
        _folder.Write("labels.json", """{ "egypt": [] }"""u8.ToArray());
        var misspelt = Assets.LoadLabel("egpyt");
        var egypt = Assets.LoadLabel("egypt");
        _host.RunUntil(() => egypt.IsDone);
        Assert.Null(egypt.Error);
        Assert.Contains("egpyt", misspelt.Error!.Message);
    }

    /// <summary>A truncated or altered file must never crash or hang the reader.</summary>
    [Fact]
    public void CorruptFilesThrowWithTheFileName()
    {
        Fuzz<Model>("models/coin.glb", 300);
        Fuzz<Sound>("sounds/button.ogg", 50);
        Fuzz<Font>("fonts/RunnerDisplay.ttf", 50);
    }

    private void Fuzz<T>(string file, int times)
        where T : class
    {
        byte[] good = File.ReadAllBytes(Path.Combine(TestContent.Folder, file));
        var random = new Random(1);
        for (int i = 0; i < times; i++)
        {
            byte[] bad = i % 3 == 0 ? good[..random.Next(good.Length)] : [.. good];
            for (int change = 0; change < 4 && bad.Length > 0; change++)
            {
                bad[random.Next(Math.Min(bad.Length, 3000))] = (byte)random.Next(256);
            }

            string name = $"{i}{Path.GetExtension(file)}";
            _folder.Write(Path.Combine(Path.GetDirectoryName(file)!, name), bad);
            try
            {
                Assets.Get<T>($"{i}");
            }
            catch (InvalidDataException exception)
            {
                Assert.Contains(name, exception.Message);
            }
        }
    }
}
