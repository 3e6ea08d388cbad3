/*
 * Tests particle effects, particles on a canvas and floating numbers by advancing a host in
 * simulated time and counting what lives, arrives or is drawn. xUnit creates the class anew for
 * each test, so the constructor starts a host first and Dispose ends it. The tests reach scenes,
 * assets and floating texts through static members, so a host has to exist before they are used.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class EffectTests : IDisposable
{
    private static readonly FloatingTextStyle _damage = new();
    private static readonly FloatingTextStyle _critical = new() { Size = 0.76f, Seconds = 0.9f };

    private readonly RecordingDevice _device = new();
    private readonly Host _host;

    public EffectTests() => _host = new(new HostOptions { Device = _device });

    public void Dispose() => _host.Dispose();

    [Fact]
    public void PooledEffectPlaysAndReturnsToThePool()
    {
        // Both ends of the lifetime are 0.3 s, so the five particles are gone after the 0.4 s run
        // and the system must be idle. The second Take then has to hand out the same object, which
        // leaves CreatedCount at 1.
        var hit = new Effect("hit", new Emitter { Count = 5, Lifetime = new(0.3f, 0.3f), Speed = default });
        var first = hit.Take(new Vector3(3, 0, 0))!;
        _host.Step();
        Assert.Equal(5, first.Count);
        _host.Run(0.4f);
        Assert.True(first.IsIdle);
        Assert.Same(first, hit.Take(new Vector3(1, 0, 0)));
        _host.Step();
        Assert.Equal((5, 1), (first.Count, hit.Pool.CreatedCount));
    }

    [Fact]
    public void ShippedEffectsPlayAndEnd()
    {
        // The host from the constructor has no content folder, so it makes way for one that does.
        // Dispose runs on it again after the test and must tolerate that.
        _host.Dispose();
        using var game = new Host(new HostOptions { ContentFolder = TestContent.Folder });
        foreach (string file in Directory.GetFiles(Path.Combine(TestContent.Folder, "effects"), "*.json"))
        {
            var particles = Assets.Get<Effect>(Path.GetFileNameWithoutExtension(file)).Take(Vector3.Zero)!;
            game.Run(0.2f);
            // An effect that loops would never end by itself, so Stop comes first. The shipped
            // effects then have 3 s to fade, and the file name tells which one did not.
            particles.Stop();
            game.Run(3);
            Assert.False(particles.IsPlaying, file);
        }
    }

    [Fact]
    public void UnpooledEffectWaitsForPlayAndEndsAfterStop()
    {
        // At 60 particles a second that live 0.5 s, about 30 exist at once. The range 29 to 31
        // allows for frame rounding.
        var smoke = new Effect("smoke", new Emitter { Rate = 60, Lifetime = new(0.5f, 0.5f), Delay = 0.1f });
        var particles = Scenes.Add(new ParticleSystem(smoke));
        _host.Run(0.5f);
        Assert.Equal(0, particles.Count);

        particles.Play();
        _host.Run(2);
        Assert.InRange(particles.Count, 29, 31);
        particles.Stop();
        // Stop ends emission only: 0.4 s later the youngest particles still live, and after 0.6 s
        // none can. The object stays alive because it came from no pool.
        _host.Run(0.4f);
        Assert.True(particles.IsPlaying);
        _host.Run(0.2f);
        Assert.False(particles.IsPlaying);
        Assert.True(particles.IsAlive());
    }

    [Fact]
    public void EveryScreenParticleArrivesOnce()
    {
        int arrived = 0;
        var coins = new ScreenParticles { Effect = new Effect("coins", new Emitter { Lifetime = new(0.3f, 0.9f) }) };
        coins.Arrived += () => arrived++;
        Scenes.Add(new Canvas { Children = [coins] });
        coins.Emit(10, new(500, 500));
        _host.Run(0.6f);
        Assert.InRange(arrived, 1, 9);
        coins.Emit(5, new(100, 100), fromRest: true);
        // Deactivating delivers the particles still in flight at once, making 10 + 5 = 15.
        // Emitting on the inactive element also delivers immediately, hence 17.
        coins.Active = false;
        Assert.Equal(15, arrived);
        coins.Emit(2, default);
        Assert.Equal(17, arrived);

        // A listener that deactivates the element while particles are arriving.
        coins.Active = true;
        coins.Arrived += () => coins.Active = false;
        coins.Emit(8, default);
        _host.Run(2);
        Assert.Equal(25, arrived);

        // Nothing arrives during shutdown, when listeners may already be destroyed.
        coins.Active = true;
        coins.Emit(3, default);
        _host.Dispose();
        Assert.Equal(25, arrived);
    }

    [Fact]
    public void ReactivatingShowsNoStaleScreenParticles()
    {
        // The lifetime of 1 s is far longer than the test runs, so only deactivation can have
        // removed the ten quads.
        var coins = new ScreenParticles { Effect = new Effect("coins", new Emitter { Lifetime = new(1) }) };
        Scenes.Add(new Canvas { Children = [coins] });
        coins.Emit(10, new(500, 500));
        _host.Run(0.1f);
        Assert.Equal(10, _device.Quads.Count);
        coins.Active = false;
        _host.Step();
        coins.Active = true;
        _host.Step();
        Assert.Empty(_device.Quads);
    }

    [Fact]
    public void ATargetsNumbersOfOneMomentAddUp()
    {
        var shown = new List<float>();
        // The formatter receives the value about to be shown, so the list records the running
        // sums.
        FloatingTexts.Formatter = (value, _) =>
        {
            shown.Add(value);
            return 0;
        };

        // Numbers add up only with the same target and style: 5 + 7 gives 12, while the critical 4
        // starts its own text. The two 2s have no target and stay apart, which makes five texts
        // for six calls.
        FloatingTexts.Show(_damage, default, 5, "boss");
        FloatingTexts.Show(_damage, new(0.5f, 0, 0), 7, "boss");
        FloatingTexts.Show(_critical, default, 4, "boss");
        FloatingTexts.Show(_damage, default, 1, "guard");
        FloatingTexts.Show(_damage, default, 2);
        FloatingTexts.Show(_damage, default, 2);
        Assert.Equal([5, 12, 4, 1, 2, 2], shown);
        Assert.Equal(5, FloatingTexts.Count);

        // After 0.35 s the boss's sum is closed, so 3 starts afresh instead of continuing from 12.
        _host.Run(0.35f);
        FloatingTexts.Show(_damage, default, 3, "boss");
        Assert.Equal(3, shown[^1]);
    }

    [Fact]
    public void FloatingTextsExpire()
    {
        FloatingTexts.Show(_damage, default, 12.4f);
        FloatingTexts.Show(_critical, default, "Miss");
        Assert.Equal(2, FloatingTexts.Count);
        for (int i = 0; i < 1000; i++)
        {
            FloatingTexts.Show(_damage, default, i);
        }

        _host.Run(_critical.Seconds + 0.1f);
        Assert.Equal(0, FloatingTexts.Count);
    }
}
