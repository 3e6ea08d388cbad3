namespace Engine.Tests;

public sealed class SequenceTests : IDisposable
{
    private readonly Host host = new(new HostOptions());
    private readonly List<string> calls = [];
    private readonly SceneObject owner;
    private float a, b;

    public SequenceTests() => owner = Scenes.Add(new SceneObject());

    public void Dispose() => host.Dispose();

    [Fact]
    public void ItemsPlayAtTheirScheduledTimes()
    {
        Sequence.Of(owner)
            .Append(A(10, 1))
            .Join(B(10, 1).Delay(0.5f))
            .Interval(0.5f)
            .Callback(() => calls.Add("middle"))
            .Append(A(0, 1))
            .Insert(0.25f, C("early"))
            .OnComplete(() => calls.Add("end"))
            .Delay(1);

        var table = new (float Time, float A, float B, int Calls)[]
        {
            (1, 0, 0, 0), (1.5f, 5, 0, 1), (2, 10, 5, 1), (2.5f, 10, 10, 1), (2.9f, 10, 10, 1), (3, 10, 10, 2), (3.5f, 5, 10, 2), (4, 0, 10, 3),
        };
        float time = 0;
        foreach (var row in table)
        {
            host.Run(row.Time - time);
            time = row.Time;
            Assert.True(MathF.Abs(row.A - a) < 0.01f && MathF.Abs(row.B - b) < 0.01f && row.Calls == calls.Count, $"at {time}: {a} {b} {calls.Count}");
        }

        Assert.Equal(["early", "middle", "end"], calls);
    }

    [Fact]
    public void FromValuesAreAppliedWhileTheSequenceIsBuilt()
    {
        var sequence = Sequence.Of(owner).Interval(1).Append(A(1, 1).From(7)).Append(B(1, 1).From(8));
        Assert.Equal((7, 8), (a, b));
        sequence.Kill();
        host.Run(3);
        Assert.Equal((7, 8), (a, b));
    }

    [Theory]
    [InlineData(false, new[] { "tween", "second", "end" })]
    [InlineData(true, new[] { "tween", "call", "second", "end" })]
    public void CompleteRunsInOrderAndSkipsCallbacksUnlessRequested(bool withCallbacks, string[] expected)
    {
        var sequence = Sequence.Of(owner)
            .Append(A(10, 1).OnComplete(() => calls.Add("tween")))
            .Callback(() => calls.Add("call"))
            .Append(A(20, 1).OnComplete(() => calls.Add("second")))
            .OnComplete(() => calls.Add("end"));
        host.Run(0.5f);
        sequence.Complete(withCallbacks);
        Assert.Equal(20, a);
        Assert.Equal(expected, calls);
        host.Run(3);
        Assert.Equal(expected, calls);
    }

    [Theory]
    [InlineData(Repeat.Restart, 2.5f, 5f, 1)]
    [InlineData(Repeat.Restart, 3.5f, 10f, 2)]
    [InlineData(Repeat.Yoyo, 2.5f, 10f, 1)]
    [InlineData(Repeat.Yoyo, 3.5f, 5f, 2)]
    [InlineData(Repeat.Incremental, 2.5f, 15f, 1)]
    [InlineData(Repeat.Incremental, 6f, 30f, 3)]
    public void SequenceLoopsAccordingToItsLoopMode(Repeat mode, float after, float expected, int callbacks)
    {
        Sequence.Of(owner).Append(A(10, 1)).Callback(() => calls.Add("call")).Interval(1).Loop(3, mode);
        host.Run(after);
        Assert.Equal(expected, a, 0.01f);
        Assert.Equal(callbacks, calls.Count);
    }

    [Fact]
    public void OvershootingEaseFiresCallbacksOnce()
    {
        Sequence.Of(owner)
            .Append(A(10, 0.9f).OnComplete(() => calls.Add("tween")))
            .Callback(() => calls.Add("call"))
            .Interval(0.1f)
            .Ease(Ease.OutElastic);
        host.Run(2);
        Assert.Equal(["tween", "call"], calls);
        Assert.Equal(10, a);
    }

    [Fact]
    public void DestroyingATargetOrOwnerKillsItsTweens()
    {
        var other = Scenes.Add(new SceneObject());
        Sequence.Of(owner)
            .Append(other.ScaleTo(5, 1))
            .Append(A(10, 1))
            .OnComplete(() => calls.Add("end"));
        host.Run(0.5f);
        other.DestroyNow();
        host.Run(1);
        Assert.Equal(5, a, 0.01f); // the remaining items keep their start times
        owner.DestroyNow();
        host.Run(2);
        Assert.Equal(5, a, 0.01f);
        Assert.Empty(calls);
    }

    [Fact]
    public void CoroutineCanWaitForASequence()
    {
        host.Run(Steps());
        host.Run(0.9f);
        Assert.Empty(calls);
        host.Run(0.2f);
        Assert.Equal(["went on"], calls);

        IEnumerator<Wait> Steps()
        {
            yield return Wait.For(Sequence.Of(owner).Append(A(1, 0.5f)).Append(B(1, 0.5f)));
            calls.Add("went on");
        }
    }

    private Tween A(float to, float seconds) =>
        Tween.To(this, static test => test.a, static (test, value) => test.a = value, to, seconds).Ease(Ease.Linear);

    private Tween B(float to, float seconds) =>
        Tween.To(this, static test => test.b, static (test, value) => test.b = value, to, seconds).Ease(Ease.Linear);

    private Tween C(string name) => B(0, 0).OnComplete(() => calls.Add(name));
}
