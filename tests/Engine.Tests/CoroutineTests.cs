/*
 * Checks coroutines and the scene loading built on them. The iterators write to _calls where they
 * reach a point of interest, and the tests drive time through the host with Step, Run and
 * RunUntil, then compare the list. They pin down when a coroutine resumes, what ends it, and where
 * its exceptions go. TestScene stands for a scene whose preparation succeeds or fails on request.
 */
namespace Engine.Tests;

public sealed class CoroutineTests : IDisposable
{
    private readonly Host _host = new(new HostOptions());
    private readonly List<string> _calls = [];

    public void Dispose() => _host.Dispose();

    [Fact]
    public void CoroutineStartsImmediatelyAndWaitsForNestedCoroutines()
    {
        // Run executes up to the first wait before it returns, which includes starting the nested
        // coroutine. One step then finishes the inner one and resumes the outer one, without a
        // frame's delay between them.
        _host.Run(Outer());
        Assert.Equal(["begin", "inner"], _calls);
        _host.Step();
        Assert.Equal(["begin", "inner", "inner end", "end"], _calls);

        IEnumerator<Wait> Outer()
        {
            _calls.Add("begin");
            yield return Wait.For(Inner());
            _calls.Add("end");
        }

        IEnumerator<Wait> Inner()
        {
            _calls.Add("inner");
            yield return Wait.Seconds(0);
            _calls.Add("inner end");
        }
    }

    [Fact]
    public void WaitSecondsResumesAfterTheGameTime()
    {
        _host.Run(Steps());
        // The wait lasts 0.5 seconds: 0.45 is too early, and the next 0.1 passes it.
        _host.Run(0.45f);
        Assert.Empty(_calls);
        _host.Run(0.1f);
        Assert.Equal(["came"], _calls);

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Seconds(0.5f);
            _calls.Add("came");
        }
    }

    [Fact]
    public void FasterTimeRunsMoreUpdatesOfTheUsualLength()
    {
        _host.Run(CountUpdates());
        Time.Scale = 2.5f;
        _host.Run(1);
        Assert.Equal(2.5f, (float)Time.Game, 0.05f);
        // One real second at scale 2.5 is 2.5 game seconds, which at 60 updates a second makes
        // 150. Longer updates in place of more of them would leave the count near 60.
        Assert.Equal(150, _calls.Count, 2.0);
        Assert.Equal(1, (float)Time.Real, 0.001f);

        IEnumerator<Wait> CountUpdates()
        {
            while (true)
            {
                _calls.Add($"{Time.Delta}");
                yield return Wait.Frame;
            }
        }
    }

    [Fact]
    public void CoroutineStopsWithItsOwnerAndRunsFinallyBlocks()
    {
        var owner = Scenes.Add(new SceneObject());
        owner.Run(Steps("bound"));
        // Run ties the coroutine to the owner being active, RunWhileAlive to its existence, so
        // deactivating ends the first and destroying ends the second.
        var free = owner.RunWhileAlive(Steps("free"));
        _host.Step();
        owner.Active = false;
        Assert.Equal(["bound clean"], _calls);
        // An inactive owner returns a finished coroutine whose body never began, so its finally
        // block logs nothing.
        Assert.True(owner.Run(Steps("refused")).IsDone);
        owner.DestroyNow();
        Assert.Equal(["bound clean", "free clean"], _calls);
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
                _calls.Add(name + " clean");
            }
        }
    }

    [Fact]
    public void ErrorGoesToTheWaiterOrIsRethrownByStep()
    {
        _host.Run(Outer());
        _host.Run(0.1f);
        Assert.Equal(["broken", "went on"], _calls);

        _host.Run(Broken());
        Assert.Throws<InvalidOperationException>(() => _host.Run(0.1f));

        IEnumerator<Wait> Outer()
        {
            yield return Wait.For(Broken(), onError: error => _calls.Add(error.Message));
            // Started on its own and awaited afterwards; its error must still go to the waiter and
            // not come out of Step.
            var other = _host.Run(Broken());
            yield return Wait.For(other, onError: _ => _calls.Add("went on"));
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
        var coroutine = _host.Run(Steps());
        // The handler's own exception replaces the load error. It leaves through the host and also
        // ends the coroutine, so nothing waits on it forever.
        Assert.Throws<FormatException>(() => _host.RunUntil(() => coroutine.IsDone));
        Assert.True(coroutine.IsDone);

        IEnumerator<Wait> Steps()
        {
            yield return Wait.For(failed, onError: _ => throw new FormatException());
        }
    }

    [Fact]
    public void ThrowingLoadListenerDoesNotBlockLaterLoads()
    {
        Action broken = () => throw new InvalidOperationException("broken");
        Scenes.LoadStarted += broken;
        // The exception leaves Load itself. The failed attempt must not count as a load in
        // progress, or the next call would get it back and nothing would be built.
        Assert.Throws<InvalidOperationException>(() => Scenes.Load(new TestScene(_calls, fails: false)));
        Scenes.LoadStarted -= broken;
        var next = Scenes.Load(new TestScene(_calls, fails: false));
        _host.RunUntil(() => next.IsDone);
        Assert.Equal(["built"], _calls);
    }

    [Fact]
    public void SceneLoadKeepsTheOldSceneWhenPreparingFails()
    {
        var old = Scenes.Add(new SceneObject());
        var kept = Scenes.Add(new SceneObject { KeepAcrossScenes = true });
        var broken = Scenes.Load(new TestScene(_calls, fails: true));
        _host.RunUntil(() => broken.IsDone);
        Assert.NotNull(broken.Error);
        Assert.True(old.IsAlive());

        // Subscribed after the failed load, so the list covers the successful one alone, and shows
        // whether the old scene still lives when loading starts.
        Scenes.LoadStarted += () => _calls.Add(old.IsAlive() ? "started" : "late");
        Scenes.Loaded += () => _calls.Add("loaded");
        var first = Scenes.Load(new TestScene(_calls, fails: false));
        // A second Load during a running one returns that same load and drops the new scene, hence
        // a single "built".
        Assert.Same(first, Scenes.Load(new TestScene(_calls, fails: false)));
        _host.RunUntil(() => first.IsDone);
        Assert.False(old.IsAlive());
        Assert.True(kept.IsAlive());
        Assert.Equal(["started", "built", "loaded"], _calls);
    }

    private sealed class TestScene(List<string> calls, bool fails) : Scene
    {
        protected override IEnumerator<Wait> Prepare()
        {
            // Waits a frame first, so a failure arises during a later step and not inside
            // Scenes.Load.
            yield return Wait.Frame;
            if (fails)
            {
                throw new InvalidDataException("no file");
            }
        }

        protected override void Build() => calls.Add("built");
    }
}
