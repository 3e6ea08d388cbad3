namespace Engine.Tests;

public sealed class SpeakerTests : IDisposable
{
    private readonly Host host = new(new HostOptions());
    private readonly Sound brief = new("short", new float[Sound.SampleRate]); // half a second
    private readonly Sound lasting = new("long", new float[Sound.SampleRate * 4]);

    public void Dispose() => host.Dispose();

    [Fact]
    public void ASoundIsHeardUntilItsEndOrTheNextOne()
    {
        var speaker = new Speaker();
        speaker.Play(brief);
        host.Run(0.4f);
        Assert.Same(brief, speaker.Playing);
        host.Run(0.2f);
        Assert.Null(speaker.Playing);

        speaker.Play(lasting);
        speaker.Play(brief);
        Assert.Same(brief, speaker.Playing);
        speaker.Play(null);
        Assert.Null(speaker.Playing);
    }

    [Fact]
    public void MusicGoesOnWhileTheGameStandsStill()
    {
        var speaker = new Speaker { Loops = true };
        speaker.Play(brief);
        Time.Scale = 0;
        host.Run(2);
        Assert.Same(brief, speaker.Playing);
        speaker.Stop();
        Assert.Null(speaker.Playing);
    }

    [Fact]
    public void ASoundFileIsDecoded()
    {
        var loading = Assets.Load<Sound>("button");
        host.RunUntil(() => loading.IsDone);
        Assert.Null(loading.Error);
        Assert.InRange(loading.Asset!.Length, 0.02f, 2);
        Assert.Contains(loading.Asset.Samples, sample => MathF.Abs(sample) > 0.05f);
    }
}
