namespace Engine.Tests;

public sealed class SequenceTests : IDisposable
{
    private readonly Host _host = new(new HostOptions());
    private readonly List<string> _calls = [];
    private readonly SceneObject _owner;
    private float _a, _b;

    public SequenceTests() => _owner = Scenes.Add(new SceneObject());

    public void Dispose() => _host.Dispose();

    [Fact]
    public void ItemsPlayAtTheirScheduledTimes()
    {
        Sequence.Of(_owner)
            .Append(A(10, 1))
            .Join(B(10, 1).Delay(0.5f))
            .Interval(0.5f)
            .Callback(() => _calls.Add("middle"))
            .Append(A(0, 1))
            .Insert(0.25f, C("early"))
            .OnComplete(() => _calls.Add("end"))
            .Delay(1);

        var table = new (float Time, float A, float B, int Calls)[]
        {
            (1, 0, 0, 0), (1.5f, 5, 0, 1), (2, 10, 5, 1), (2.5f, 10, 10, 1), (2.9f, 10, 10, 1), (3, 10, 10, 2), (3.5f, 5, 10, 2), (4, 0, 10, 3),
        };
        float time = 0;
        foreach (var row in table)
        {
            _host.Run(row.Time - time);
            time = row.Time;
            Assert.True(MathF.Abs(row.A - _a) < 0.01f && MathF.Abs(row.B - _b) < 0.01f && row.Calls == _calls.Count, $"at {time}: {_a} {_b} {_calls.Count}");
        }

        Assert.Equal(["early", "middle", "end"], _calls);
    }

    [Fact]
    public void FromValuesAreAppliedWhileTheSequenceIsBuilt()
    {
        var sequence = Sequence.Of(_owner).Interval(1).Append(A(1, 1).From(7)).Append(B(1, 1).From(8));
        Assert.Equal((7, 8), (_a, _b));
        sequence.Kill();
        _host.Run(3);
        Assert.Equal((7, 8), (_a, _b));
    }

    [Theory]
    [InlineData(false, new[] { "tween", "second", "end" })]
    [InlineData(true, new[] { "tween", "call", "second", "end" })]
    public void CompleteRunsInOrderAndSkipsCallbacksUnlessRequested(bool withCallbacks, string[] expected)
    {
        var sequence = Sequence.Of(_owner)
            .Append(A(10, 1).OnComplete(() => _calls.Add("tween")))
            .Callback(() => _calls.Add("call"))
            .Append(A(20, 1).OnComplete(() => _calls.Add("second")))
            .OnComplete(() => _calls.Add("end"));
        _host.Run(0.5f);
        sequence.Complete(withCallbacks);
        Assert.Equal(20, _a);
        Assert.Equal(expected, _calls);
        _host.Run(3);
        Assert.Equal(expected, _calls);
    }

    [Theory]
    [InlineData(LoopMode.Restart, 2.5f, 5f, 1)]
    [InlineData(LoopMode.Restart, 3.5f, 10f, 2)]
    [InlineData(LoopMode.Yoyo, 2.5f, 10f, 1)]
    [InlineData(LoopMode.Yoyo, 3.5f, 5f, 2)]
    [InlineData(LoopMode.Incremental, 2.5f, 15f, 1)]
    [InlineData(LoopMode.Incremental, 6f, 30f, 3)]
    public void SequenceLoopsAccordingToItsLoopMode(LoopMode mode, float after, float expected, int callbacks)
    {
        Sequence.Of(_owner).Append(A(10, 1)).Callback(() => _calls.Add("call")).Interval(1).Loop(3, mode);
        _host.Run(after);
        Assert.Equal(expected, _a, 0.01f);
        Assert.Equal(callbacks, _calls.Count);
    }

    [Fact]
    public void OvershootingEaseFiresCallbacksOnce()
    {
        Sequence.Of(_owner)
            .Append(A(10, 0.9f).OnComplete(() => _calls.Add("tween")))
            .Callback(() => _calls.Add("call"))
            .Interval(0.1f)
            .Ease(Ease.OutElastic);
        _host.Run(2);
        Assert.Equal(["tween", "call"], _calls);
        Assert.Equal(10, _a);
    }

    [Fact]
    public void DestroyingATargetOrOwnerKillsItsTweens()
    {
        var other = Scenes.Add(new SceneObject());
        Sequence.Of(_owner)
            .Append(other.ScaleTo(5, 1))
            .Append(A(10, 1))
            .OnComplete(() => _calls.Add("end"));
        _host.Run(0.5f);
        other.DestroyNow();
        _host.Run(1);
        Assert.Equal(5, _a, 0.01f); // the remaining items keep their start times
        _owner.DestroyNow();
        _host.Run(2);
        Assert.Equal(5, _a, 0.01f);
        Assert.Empty(_calls);
    }

    [Fact]
    public void CoroutineCanWaitForASequence()
    {
        _host.Run(Steps());
        _host.Run(0.9f);
        Assert.Empty(_calls);
        _host.Run(0.2f);
        Assert.Equal(["went on"], _calls);

        IEnumerator<Wait> Steps()
        {
            yield return Wait.For(Sequence.Of(_owner).Append(A(1, 0.5f)).Append(B(1, 0.5f)));
            _calls.Add("went on");
        }
    }

    private Tween A(float to, float seconds) =>
        Tween.To(this, static test => test._a, static (test, value) => test._a = value, to, seconds).Ease(Ease.Linear);

    private Tween B(float to, float seconds) =>
        Tween.To(this, static test => test._b, static (test, value) => test._b = value, to, seconds).Ease(Ease.Linear);

    private Tween C(string name) => B(0, 0).OnComplete(() => _calls.Add(name));
}
