/*
 * Tests how FramePacer spaces frames, on a clock that moves only when the test advances it or the
 * pacer waits. The wait callback moves the same clock, so no real time passes and the measured
 * rates are repeatable.
 */
using Microsoft.Extensions.Time.Testing;

namespace Engine.Tests;

public sealed class FramePacerTests
{
    /// <param name="presenting">Seconds that drawing and presenting a frame takes.</param>
    [Theory]
    [InlineData(false, 60, 0.001, 60)]
    [InlineData(true, 60, 1 / 60.0, 60)]
    [InlineData(true, 144, 1 / 144.0, 144)]
    [InlineData(true, 60, 0.001, 60)]
    [InlineData(true, 144, 0.001, 144)]
    [InlineData(true, 0, 0.001, 60)]
    [InlineData(true, 144, 1 / 30.0, 30)]
    public void FramesComeNoFasterThanTheDisplayShowsThem(bool hasVSync, float refreshRate, double presenting, double expected)
    {
        var clock = new FakeTimeProvider();
        var pacer = new FramePacer(hasVSync, () => refreshRate, clock, seconds => clock.Advance(TimeSpan.FromSeconds(seconds)));
        Run(150); // it takes some frames to notice that the driver ignores vsync

        // Simulated frames divided by simulated seconds. With 1 ms of drawing the pacer must wait
        // out the rest of the interval; at 1/30 s a frame, drawing itself sets the rate. A refresh
        // rate of 0 counts as 60.
        double rate = 600 / Run(600);

        Assert.InRange(rate, expected * 0.99, expected * 1.01);

        double Run(int frames)
        {
            long start = clock.GetTimestamp();
            for (int i = 0; i < frames; i++)
            {
                clock.Advance(TimeSpan.FromSeconds(presenting));
                pacer.NextFrame();
            }

            return clock.GetElapsedTime(start).TotalSeconds;
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void LoadingHurriesOnlyWhileItIsShort(bool hasVSync)
    {
        var clock = new FakeTimeProvider();
        var pacer = new FramePacer(hasVSync, static () => 60, clock, seconds => clock.Advance(TimeSpan.FromSeconds(seconds)));

        // Fifty frames at 60 Hz would add up to 0.83 s, so a sum of at most 0.1 shows that loading
        // frames are hardly held back.
        Assert.InRange(Enumerable.Range(0, 50).Sum(_ => pacer.NextFrame(isLoading: true)), 0, 0.1f);
        Assert.True(pacer.Hurries);

        // Sum is there to run the 500 frames, as the sequence is lazy; its result does not matter.
        _ = Enumerable.Range(0, 500).Sum(_ => pacer.NextFrame(isLoading: true));
        Assert.False(pacer.Hurries); // something waits for the player
    }
}
