/*
 * Steps a host and checks which sound a speaker reports as playing when one ends, is replaced,
 * loops or is stopped. A last test loads an Ogg asset and looks at the decoded float samples. The
 * host is created and disposed around each test.
 */
namespace Engine.Tests;

public sealed class SpeakerTests : IDisposable
{
    private readonly Host host = new(new HostOptions());
    private readonly Sound shortSound = new("short", new float[Sound.SampleRate]); // half a second
    private readonly Sound longSound = new("long", new float[Sound.SampleRate * 4]);

    public void Dispose() => host.Dispose();

    [Fact]
    public void SoundPlaysUntilItEndsOrIsReplaced()
    {
        var channel = new Speaker();
        channel.Play(shortSound);
        host.Run(0.4f);
        Assert.Same(shortSound, channel.Playing);
        host.Run(0.2f);
        Assert.Null(channel.Playing);

        channel.Play(longSound);
        // The second Play replaces the first sound at once, with no host step between, and
        // Play(null) below empties the speaker the same way.
        channel.Play(shortSound);
        Assert.Same(shortSound, channel.Playing);
        channel.Play(null);
        Assert.Null(channel.Playing);
    }

    [Fact]
    public void LoopingSoundKeepsPlayingWhilePaused()
    {
        var channel = new Speaker { Loops = true };
        channel.Play(shortSound);
        Time.Scale = 0;
        host.Run(2);
        Assert.Same(shortSound, channel.Playing);
        channel.Stop();
        Assert.Null(channel.Playing);
    }

    [Fact]
    public void DecodesAnOggFile()
    {
        var loading = Assets.Load<Sound>("button");
        // Loading finishes while the host runs, so the asset must not be read before IsDone.
        host.RunUntil(() => loading.IsDone);
        Assert.Null(loading.Error);
        Assert.InRange(loading.Asset!.Length, 0.02f, 2);
        // Samples swing to both sides of zero, hence the absolute value.
        Assert.Contains(loading.Asset.Samples, sample => MathF.Abs(sample) > 0.05f);
    }
}
