/*
 * Plays the example classes through a real host: a bullet kills an enemy, a dialog opens and
 * closes, and a level load falls back. A last test compares their source text with the README, so
 * an example and its copy there must change together.
 */
using System.Numerics;

namespace Engine.Tests.Examples;

/// <summary>Checks that the examples in the engine's README compile and behave as described.</summary>
public sealed class ExampleTests : IDisposable
{
    private readonly Host _host = new(new HostOptions());

    public void Dispose() => _host.Dispose();

    [Fact]
    public void ABulletHitsAnEnemy()
    {
        Contacts.EnableCollisions(Layer.Named("Bullet"), Layer.Named("Enemy"));
        // With a health of 1, a single hit is enough.
        var kind = new EnemyKind { Health = 1, Model = Assets.Get<Model>("caveman") };
        var enemy = kind.Template.Take(new Vector3(0, 0, 10))!;
        _host.Run(0.4f);
        Assert.True(enemy.Shots > 0);

        // At 20 units a second the bullet covers the 10 units in 0.5 s, within the 0.6 s run.
        Bullet.Template.Take(new Vector3(0, 0.5f, 0));
        _host.Run(0.6f);
        Assert.True(enemy.IsIdle);
    }

    [Fact]
    public void ADialogOpensAndCloses()
    {
        var dialog = new RewardDialog();
        Scenes.Add(new Canvas { Children = [dialog] });
        dialog.Open(25);
        // Opening takes 0.4 + 0.25 s and closing 0.4 s, so a second is enough for either.
        _host.Run(1);
        _host.Tap(dialog.Claim);
        _host.Run(1);
        Assert.False(dialog.Active);
    }

    [Fact]
    public void LevelLoadFallsBackWhenAFileIsMissing()
    {
        var panel = new Element { Active = false };
        var world = new World();
        Scenes.Add(new SceneObject { Components = [world], Children = [panel] });
        var loading = world.Object.Run(world.Load("nowhere", "prehistoric", panel));
        // The coroutine runs to its first yield within Run, so the panel shows without a step.
        Assert.True(panel.Active);
        _host.RunUntil(() => loading.IsDone);
        Assert.False(panel.Active);
        Assert.Equal("prehistoric", world.Object.Children[^1].Name);
    }

    [Theory]
    [InlineData("Enemy.cs")]
    [InlineData("Bullet.cs")]
    [InlineData("RewardDialog.cs")]
    [InlineData("World.cs")]
    public void ReadmeContainsTheExampleVerbatim(string file)
    {
        string root = TestContent.RepositoryRoot;
        string readme = File.ReadAllText(Path.Combine(root, "src", "Engine", "README.md"));
        string code = File.ReadAllText(Path.Combine(root, "tests", "Engine.Tests", "Examples", file));
        // Compares what follows the namespace line, comments and white space included.
        Assert.Contains(code[(code.IndexOf("Examples;", StringComparison.Ordinal) + "Examples;".Length)..].Trim(), readme);
    }
}
