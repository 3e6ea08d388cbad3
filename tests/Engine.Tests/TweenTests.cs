using System.Numerics;

namespace Engine.Tests;

public sealed class TweenTests : IDisposable
{
    private readonly Host _host = new(new HostOptions());
    private readonly List<string> _calls = [];
    private readonly TweenTarget _target = new();

    public void Dispose()
    {
        Log.Sink = null;
        _host.Dispose();
    }

    /// <summary>Expected values at t = 0, 0.25, 0.5, 0.75 and 1.</summary>
    public static TheoryData<string, Ease, float[]> Eases => new()
    {
        { "linear", Ease.Linear, [0, 0.25f, 0.5f, 0.75f, 1] },
        { "out quad", Ease.OutQuad, [0, 0.4375f, 0.75f, 0.9375f, 1] },
        { "in out quad", Ease.InOutQuad, [0, 0.125f, 0.5f, 0.875f, 1] },
        { "in cubic", Ease.InCubic, [0, 0.015625f, 0.125f, 0.421875f, 1] },
        { "out quart", Ease.OutQuart, [0, 0.68359f, 0.9375f, 0.99609f, 1] },
        { "in quint", Ease.InQuint, [0, 0.00098f, 0.03125f, 0.2373f, 1] },
        { "in out sine", Ease.InOutSine, [0, 0.14645f, 0.5f, 0.85355f, 1] },
        { "out expo", Ease.OutExpo, [0, 0.82322f, 0.96875f, 0.99448f, 1] },
        { "out circ", Ease.OutCirc, [0, 0.66144f, 0.86603f, 0.96825f, 1] },
        { "in back", Ease.InBack, [0, -0.06414f, -0.0877f, 0.18259f, 1] },
        { "out back", Ease.OutBack, [0, 0.81741f, 1.0877f, 1.06414f, 1] },
        { "out back 3", Ease.OutBack.Overshoot(3), [0, 1, 1.25f, 1.125f, 1] },
        { "out elastic", Ease.OutElastic, [0, 0.91161f, 1.01563f, 1.00552f, 1] },
        { "out bounce", Ease.OutBounce, [0, 0.47266f, 0.76563f, 0.97266f, 1] },
    };

    [Theory]
    [MemberData(nameof(Eases))]
    public void EasesMatchReferenceValues(string name, Ease ease, float[] expected)
    {
        for (int i = 0; i < expected.Length; i++)
        {
            Assert.True(MathF.Abs(expected[i] - ease.Evaluate(i / 4f)) < 0.0002f, $"{name} at {i}/4: {ease.Evaluate(i / 4f)}");
        }
    }

    [Theory]
    [InlineData(1, LoopMode.Restart, 2.5f, 10f)]
    [InlineData(-1, LoopMode.Restart, 2.5f, 5f)]
    [InlineData(-1, LoopMode.Yoyo, 1.25f, 7.5f)]
    [InlineData(-1, LoopMode.Yoyo, 2.25f, 2.5f)]
    [InlineData(2, LoopMode.Yoyo, 3f, 0f)]
    [InlineData(-1, LoopMode.Incremental, 2.5f, 25f)]
    [InlineData(3, LoopMode.Incremental, 9f, 30f)]
    public void TweenLoopsAccordingToItsLoopMode(int times, LoopMode mode, float after, float expected)
    {
        To(10, 1).Ease(Ease.Linear).Loop(times, mode);
        _host.Run(after);
        Assert.Equal(expected, _target.Value, 0.001f);
    }

    [Fact]
    public void DelayAppliesOnceAndTheStartValueIsReadAfterIt()
    {
        To(10, 1).Ease(Ease.Linear).Delay(0.5f).Loop(2);
        _target.Value = 4;
        _host.Run(0.4f);
        Assert.Equal(4, _target.Value);
        _target.Value = 6;
        _host.Run(0.6f);
        Assert.Equal(8, _target.Value, 0.001f);
        _host.Run(1);
        Assert.Equal(8, _target.Value, 0.001f);
        _host.Run(0.5f);
        Assert.Equal(10, _target.Value);
    }

    [Fact]
    public void FromValueIsAppliedImmediatelyDespiteADelay()
    {
        var obj = Scenes.Add(new SceneObject());
        var tween = obj.ScaleTo(3, 1).Ease(Ease.Linear).Delay(1).From(0);
        Assert.Equal(Vector3.Zero, obj.LocalScale);
        _host.Run(1.5f);
        Assert.Equal(1.5f, obj.LocalScale.Y, 0.001f);
        tween.Complete();
        Assert.Equal(new Vector3(3), obj.LocalScale);
        Assert.Throws<ArgumentException>(() => obj.ScaleTo(1, 1).From(Vector2.One));
    }

    [Fact]
    public void SpeedBasedDurationIsComputedAtTheStart()
    {
        var obj = Scenes.Add(new SceneObject { LocalPosition = new(0, 3, 0) });
        var tween = obj.MoveLocalTo(new(4, 0, 0), 99).AtSpeed(2.5f);
        _host.Run(1.9f);
        Assert.False(tween.IsDone);
        _host.Run(0.1f);
        Assert.True(tween.IsDone);
        Assert.Equal(new Vector3(4, 0, 0), obj.LocalPosition);
    }

    [Fact]
    public void KillStopsSilentlyAndCompleteCallsBack()
    {
        var killed = To(10, 1).Ease(Ease.Linear).OnComplete(() => _calls.Add("killed"));
        _host.Run(0.5f);
        killed.Kill();
        _host.Run(1);
        Assert.Equal(5, _target.Value, 0.001f);

        var endless = To(10, 1).Loop().OnComplete(() => _calls.Add("endless"));
        endless.Complete();
        Assert.True(endless.IsDone);
        Assert.Equal(5, _target.Value, 0.001f);

        var completed = To(10, 1).OnComplete(() => _calls.Add("first")).OnComplete(() => _calls.Add("second"));
        completed.Complete();
        completed.Complete();
        Assert.Equal(10, _target.Value);
        Assert.Equal(["second"], _calls);
    }

    [Fact]
    public void StaleHandleDoesNotAffectAReusedTweener()
    {
        var first = To(10, 0.1f);
        _host.Run(0.2f);
        To(20, 1); // reuses the pooled tweener
        first.Kill();
        default(Tween).Kill();
        _host.Run(1);
        Assert.Equal(20, _target.Value);
    }

    [Fact]
    public void TweensStopWhenTheTargetIsDestroyedButNotWhenDeactivated()
    {
        string? logged = null;
        Log.Sink = line => logged = line.Text;
        var obj = Scenes.Add(new SceneObject());
        obj.MoveLocalTo(Vector3.One, 1).OnComplete(() => _calls.Add("moved"));
        obj.Active = false;
        _host.Run(1);
        Assert.Equal(["moved"], _calls);

        obj.MoveLocalTo(Vector3.Zero, 1).OnComplete(() => _calls.Add("moved back"));
        obj.DestroyNow();
        _host.Run(1);
        Assert.Single(_calls);
        Assert.Null(logged);

        Assert.True(obj.ScaleTo(2, 1).IsDone);
        Assert.NotNull(logged);
    }

    [Fact]
    public void ReturningToThePoolKillsTweens()
    {
        var template = new Template<SceneObject>(() => new SceneObject { Children = [new SceneObject()] }, "thing");
        var obj = template.Take()!;
        obj.Children[0].MoveLocalTo(Vector3.One, 1);
        obj.Return();
        Assert.Same(obj, template.Take());
        _host.Run(1);
        Assert.Equal(Vector3.Zero, obj.Children[0].LocalPosition);
    }

    [Fact]
    public void ExceptionKillsOnlyItsOwnTween()
    {
        var errors = new List<Exception>();
        _host.ErrorHandler = errors.Add;
        Tween.To(_target, static target => target.Value, static (_, _) => throw new InvalidOperationException(), 1f, 1);
        To(10, 1);
        _host.Run(1);
        Assert.Single(errors);
        Assert.Equal(10, _target.Value);
    }

    [Fact]
    public void RotateToTakesTheShortestPathAndRotateByAllowsFullTurns()
    {
        var obj = Scenes.Add(new SceneObject { LocalAngles = new(0, 350, 0) });
        obj.RotateTo(new(0, 30, 0), 1).Ease(Ease.Linear);
        _host.Run(0.5f);
        Assert.Equal(10, obj.LocalAngles.Y, 0.01f);
        _host.Run(0.5f);
        Assert.Equal(30, obj.LocalAngles.Y, 0.01f);

        var spin = obj.RotateBy(new(0, -180, 0), 0.5f).Ease(Ease.Linear).Loop(-1, LoopMode.Incremental);
        _host.Run(0.75f);
        Assert.Equal(120, obj.LocalAngles.Y, 0.1f);
        spin.Kill();
        obj.RotateBy(new(0, 0, 720), 1);
        _host.Run(1);
        Assert.Equal(120, obj.LocalAngles.Y, 0.1f);
        Assert.Equal(0, MathF.IEEERemainder(obj.LocalAngles.Z, 360), 0.1f);
    }

    [Fact]
    public void JumpFollowsOneArcToItsTarget()
    {
        var parent = Scenes.Add(new SceneObject { LocalPosition = new(5, 0, 0) });
        var obj = parent.Add(new SceneObject());
        obj.JumpTo(new(7, 2, 0), 3, 1);
        _host.Run(0.5f);
        Assert.Equal(new Vector3(6, 4, 0), obj.WorldPosition, Near);
        _host.Run(0.5f);
        Assert.Equal(new Vector3(7, 2, 0), obj.WorldPosition, Near);
    }

    [Theory]
    [InlineData(TransformChannel.Position, false)]
    [InlineData(TransformChannel.Rotation, false)]
    [InlineData(TransformChannel.Scale, false)]
    [InlineData(TransformChannel.Position, true)]
    [InlineData(TransformChannel.Rotation, true)]
    [InlineData(TransformChannel.Scale, true)]
    public void PunchAndShakeEndExactlyAtTheStartValue(TransformChannel channel, bool shake)
    {
        var start = new SceneObject { LocalPosition = new(1.1f, 2.2f, 3.3f), LocalAngles = new(10, 20, 30), LocalScale = new(0.7f) };
        var obj = Scenes.Add(new SceneObject
        {
            LocalPosition = start.LocalPosition,
            LocalRotation = start.LocalRotation,
            LocalScale = start.LocalScale,
        });
        _ = shake ? obj.Shake(channel, 5, 1) : obj.Punch(channel, new(0, 5, 0), 1);
        float farthest = 0;
        for (int i = 0; i < 59; i++)
        {
            _host.Step();
            farthest = MathF.Max(farthest, channel switch
            {
                TransformChannel.Position => Vector3.Distance(start.LocalPosition, obj.LocalPosition),
                TransformChannel.Scale => Vector3.Distance(start.LocalScale, obj.LocalScale),
                _ => MathF.IEEERemainder(obj.LocalAngles.Y - start.LocalAngles.Y, 360),
            });
        }

        Assert.InRange(farthest, 2, 6);
        _host.Step();
        Assert.Equal(start.LocalPosition, obj.LocalPosition);
        Assert.Equal(start.LocalRotation, obj.LocalRotation);
        Assert.Equal(start.LocalScale, obj.LocalScale);
    }

    [Fact]
    public void RunningTweensAllocateNothing()
    {
        var obj = Scenes.Add(new SceneObject());
        for (int i = 0; i < 120; i++)
        {
            Move(obj);
            _host.Tweens.Step(1 / 60f);
        }

        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 600; i++)
        {
            Move(obj);
            _host.Tweens.Step(1 / 60f);
        }

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        static void Move(SceneObject obj) => Sequence.Of(obj)
            .Append(obj.MoveLocalTo(Vector3.One, 0.5f).From(Vector3.Zero).Ease(Ease.OutBack))
            .Join(obj.Punch(TransformChannel.Scale, Vector3.One, 0.3f));
    }

    private static bool Near(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 0.001f;

    private Tween To(float value, float seconds) =>
        Tween.To(_target, static target => target.Value, static (target, value) => target.Value = value, value, seconds);

    private sealed class TweenTarget
    {
        public float Value;
    }
}
