namespace Engine.Tests;

public sealed class RoutineTests : IDisposable
{
    private readonly Host host = new(new HostOptions());
    private readonly List<string> calls = [];

    public void Dispose() => host.Dispose();

    [Fact]
    public void CoroutineStartsImmediatelyAndWaitsForNestedCoroutines()
    {
        host.Run(Outer());
        Assert.Equal(["begin", "inner"], calls);
        host.Step();
        Assert.Equal(["begin", "inner", "inner end", "end"], calls);

        IEnumerator<Wait> Outer()
        {
            calls.Add("begin");
            yield return Wait.For(Inner());
            calls.Add("end");
        }

        IEnumerator<Wait> Inner()
        {
            calls.Add("inner");
            yield return Wait.Seconds(0);
            calls.Add("inner end");
        }
    }

    [Fact]
    public void WaitSecondsResumesAfterTheGameTime()
    {
        host.Run(Steps());
        host.Run(0.45f);
        Assert.Empty(calls);
        host.Run(0.1f);
        Assert.Equal(["came"], calls);

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Seconds(0.5f);
            calls.Add("came");
        }
    }

    [Fact]
    public void CoroutineStopsWithItsOwnerAndRunsFinallyBlocks()
    {
        var owner = Scenes.Add(new SceneObject());
        owner.Run(Steps("bound"));
        var free = owner.RunWhileAlive(Steps("free"));
        host.Step();
        owner.Active = false;
        Assert.Equal(["bound clean"], calls);
        Assert.True(owner.Run(Steps("refused")).IsDone);
        owner.DestroyNow();
        Assert.Equal(["bound clean", "free clean"], calls);
        Assert.True(free.IsDone);

        IEnumerator<Wait> Steps(string name)
        {
            try
            {
                while (true)
                {
                    yield return Wait.Frame;
                }
            }
            finally
            {
                calls.Add(name + " clean");
            }
        }
    }

    [Fact]
    public void ErrorGoesToTheWaiterOrIsRethrownByStep()
    {
        host.Run(Outer());
        host.Run(0.1f);
        Assert.Equal(["broken", "went on"], calls);

        host.Run(Broken());
        Assert.Throws<InvalidOperationException>(() => host.Run(0.1f));

        IEnumerator<Wait> Outer()
        {
            yield return Wait.For(Broken(), onError: error => calls.Add(error.Message));
            var other = host.Run(Broken());
            yield return Wait.For(other, onError: _ => calls.Add("went on"));
        }

        IEnumerator<Wait> Broken()
        {
            yield return Wait.Frame;
            throw new InvalidOperationException("broken");
        }
    }

    [Fact]
    public void ThrowingErrorHandlerFailsTheCoroutine()
    {
        var failed = Assets.Load<Sound>("nowhere");
        var coroutine = host.Run(Steps());
        Assert.Throws<FormatException>(() => host.RunUntil(() => coroutine.IsDone));
        Assert.True(coroutine.IsDone);

        IEnumerator<Wait> Steps()
        {
            yield return Wait.For(failed, onError: _ => throw new FormatException());
        }
    }

    [Fact]
    public void ThrowingLoadListenerDoesNotBlockLaterLoads()
    {
        Scenes.LoadStarted = () => throw new InvalidOperationException("broken");
        Assert.Throws<InvalidOperationException>(() => Scenes.Load(new TestScene(calls, fails: false)));
        Scenes.LoadStarted = null;
        var next = Scenes.Load(new TestScene(calls, fails: false));
        host.RunUntil(() => next.IsDone);
        Assert.Equal(["built"], calls);
    }

    [Fact]
    public void SceneLoadKeepsTheOldSceneWhenPreparingFails()
    {
        var old = Scenes.Add(new SceneObject());
        var kept = Scenes.Add(new SceneObject { KeepAcrossScenes = true });
        var broken = Scenes.Load(new TestScene(calls, fails: true));
        host.RunUntil(() => broken.IsDone);
        Assert.NotNull(broken.Error);
        Assert.True(old.IsAlive());

        Scenes.LoadStarted = () => calls.Add(old.IsAlive() ? "started" : "late");
        Scenes.Loaded = () => calls.Add("loaded");
        var first = Scenes.Load(new TestScene(calls, fails: false));
        Assert.Same(first, Scenes.Load(new TestScene(calls, fails: false)));
        host.RunUntil(() => first.IsDone);
        Assert.False(old.IsAlive());
        Assert.True(kept.IsAlive());
        Assert.Equal(["started", "built", "loaded"], calls);
    }

    private sealed class TestScene(List<string> calls, bool fails) : Scene
    {
        protected override IEnumerator<Wait> Prepare()
        {
            yield return Wait.Frame;
            if (fails)
            {
                throw new InvalidDataException("no file");
            }
        }

        protected override void Build() => calls.Add("built");
    }
}
