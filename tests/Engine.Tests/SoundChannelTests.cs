/*
 * Runs sounds through a channel on a headlessly stepped host and checks what Playing reports, then
 * decodes an Ogg asset. xUnit builds a new instance of the class for each test, so each test
 * starts with its own host and disposes it.
 */
namespace Engine.Tests;

public sealed class SoundChannelTests : IDisposable
{
    private readonly Host _host = new(new HostOptions());
    private readonly Sound _shortSound = new("short", new short[Sound.SampleRate]); // half a second
    private readonly Sound _longSound = new("long", new short[Sound.SampleRate * 4]);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void SoundPlaysUntilItEndsOrIsReplaced()
    {
        var channel = new SoundChannel();
        channel.Play(_shortSound);
        _host.Run(0.4f);
        Assert.Same(_shortSound, channel.Playing);
        // 0.4 + 0.2 = 0.6 seconds passes the sound's half second, so Playing turns null without a
        // call to Stop.
        _host.Run(0.2f);
        Assert.Null(channel.Playing);

        channel.Play(_longSound);
        channel.Play(_shortSound);
        Assert.Same(_shortSound, channel.Playing);
        channel.Play(null);
        Assert.Null(channel.Playing);
    }

    [Fact]
    public void LoopingSoundKeepsPlayingWhilePaused()
    {
        var channel = new SoundChannel { Loops = true };
        channel.Play(_shortSound);
        Time.Scale = 0;
        // Two seconds is four times the sound's length, so only looping can keep it in Playing.
        _host.Run(2);
        Assert.Same(_shortSound, channel.Playing);
        channel.Stop();
        Assert.Null(channel.Playing);
    }

    [Fact]
    public void DecodesAnOggFile()
    {
        var loading = Assets.Load<Sound>("button");
        _host.RunUntil(() => loading.IsDone);
        Assert.Null(loading.Error);
        Assert.InRange(loading.Asset!.Length, 0.02f, 2);
        // A peak above a twentieth of full scale rules out a decode that yields silence.
        Assert.Contains(loading.Asset.Samples, sample => sample > short.MaxValue / 20);
    }
}
