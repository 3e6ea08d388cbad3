/*
 * Checks the life of scene objects: the order of callbacks, deferred destruction, transforms,
 * pooling and what happens when callbacks throw. Listener and ListenerComponent append their
 * callbacks to the shared _calls list, so a test compares whole sequences and clears the list
 * between phases. The other nested classes misbehave on purpose in one callback. Steps matter:
 * adding an object calls it at once, but first frames, updates and the effect of Destroy wait for
 * Host.Step.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class ObjectTests : IDisposable
{
    private readonly Host _host = new(new HostOptions());
    private readonly List<string> _calls = [];

    public void Dispose() => _host.Dispose();

    [Fact]
    public void LifecycleCallbacksRunParentsFirstAndInactiveItemsAreCreated()
    {
        var tree = new Listener(_calls, "a")
        {
            Components = [new ListenerComponent(_calls, "part")],
            Children = [new Listener(_calls, "off") { Active = false }, new Listener(_calls, "b")],
        };
        // Building the tree calls nothing; the callbacks begin when it enters a scene.
        Assert.Empty(_calls);

        Scenes.Add(tree);
        // The whole tree is created before anything is enabled. The inactive child is created too,
        // but not enabled.
        Assert.Equal(["a created", "part created", "off created", "b created", "a on", "part on", "b on"], _calls);

        _calls.Clear();
        _host.Step();
        _host.Step();
        // All first frame callbacks come before the first update, and they are not repeated in the
        // second step.
        Assert.Equal(["a first", "b first", "a update", "b update", "a update", "b update"], _calls);

        _calls.Clear();
        tree.Destroy();
        Assert.True(tree.IsAlive());
        _host.Step();
        Assert.False(tree.IsAlive());
        // Destroy only marks the tree, so it gets one more update before it goes. The inactive
        // child was never enabled and therefore ends without being disabled.
        Assert.Equal(["a update", "b update", "a off", "part off", "b off", "a gone", "part gone", "off gone", "b gone"], _calls);
    }

    /// <summary>
    /// Add creates and enables the object inside the spawner's update, but the running frame does
    /// not update it any more.
    /// </summary>
    [Fact]
    public void ObjectAddedDuringUpdateFirstUpdatesInTheNextFrame()
    {
        var late = new Listener(_calls, "late");
        var spawner = new Spawner(late);
        Scenes.Add(spawner);
        _host.Step();
        Assert.Equal(["late created", "late on"], _calls);
        _host.Step();
        Assert.Equal(["late created", "late on", "late first", "late update"], _calls);
    }

    [Fact]
    public void ExceptionInOneUpdateDoesNotSkipOtherObjects()
    {
        var errors = new List<Exception>();
        _host.ErrorHandler = errors.Add;
        // The throwing object is added first, so the listener's update shows that the loop went on
        // after the error.
        Scenes.Add(new ThrowsInUpdate());
        Scenes.Add(new Listener(_calls, "next"));
        _host.Step();
        Assert.Single(errors);
        Assert.Contains("next update", _calls);

        // Without a handler the exception leaves Step.
        _host.ErrorHandler = null;
        Assert.Throws<InvalidOperationException>(() => _host.Step());
    }

    /// <summary>
    /// The angles themselves are compared, not the rotations: 350 coming back as -10 would fail,
    /// and so would a different split between y and z at x = 90.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(30, 200, 340)]
    [InlineData(350, 90, 10)]
    [InlineData(90, 40, 0)]
    public void EulerAnglesRoundTrip(float x, float y, float z)
    {
        var obj = Scenes.Add(new SceneObject { LocalAngles = new(x, y, z) });
        Assert.True(Vector3.Distance(new(x, y, z), obj.LocalAngles) < 0.05f, obj.LocalAngles.ToString());
    }

    [Fact]
    public void SetParentKeepsTheWorldTransform()
    {
        var parent = Scenes.Add(new SceneObject { LocalPosition = new(1, 2, 3), LocalAngles = new(0, 90, 0), LocalScale = new(2) });
        var child = Scenes.Add(new SceneObject { LocalPosition = new(5, 0, 0) });
        // The parent is moved, turned and doubled in size, so the child's local values have to
        // change for its world position and scale to stay. For example, its local scale becomes
        // 0.5.
        child.SetParent(parent);
        Assert.True(Vector3.Distance(new(5, 0, 0), child.WorldPosition) < 1e-4f);
        Assert.True(Vector3.Distance(Vector3.One, child.WorldScale) < 1e-4f);
        // One unit up for the parent is one unit up for the child, as the parent's own scale does
        // not apply to its position.
        parent.LocalPosition += Vector3.UnitY;
        Assert.True(Vector3.Distance(new(5, 1, 0), child.WorldPosition) < 1e-4f);
        Assert.True(Vector3.Distance(Vector3.UnitX, parent.Forward) < 1e-4f);
    }

    [Fact]
    public void PoolIsLastInFirstOutAndIgnoresADoubleReturn()
    {
        var template = new Template<Listener>(() => new Listener(_calls, "x"));
        template.Pool.Prewarm(2);
        // With growth off, the two prewarmed instances are all there is, so a third Take returns
        // null and counts as refused.
        template.Pool.CanGrow = false;
        var first = template.Take(new Vector3(1, 0, 0))!;
        var second = template.Take()!;
        Assert.Equal("Listener_0", first.Name);
        Assert.Null(template.Take());
        Assert.Equal(1, template.Pool.RefusedCount);

        // If the double return were stored twice, the last of the three takes below would hand out
        // the second object again instead of null.
        second.Return();
        second.Return();
        first.Return();
        Assert.Same(first, template.Take());
        Assert.Same(second, template.Take());
        Assert.Null(template.Take());

        // An instance destroyed while in use must not disturb the pool; the other one still goes
        // round and no replacement is created.
        second.DestroyNow();
        first.Return();
        Assert.Same(first, template.Take());
        Assert.Equal(2, template.Pool.CreatedCount);
    }

    /// <summary>
    /// Returning to the pool takes the object out of its parent while the parent goes through its
    /// children. The sibling then moves up one place, where a plain loop by index would miss it.
    /// The step afterwards shows that it is not disabled twice.
    /// </summary>
    [Fact]
    public void ChildRemovedInOnDisabledDoesNotSkipItsSibling()
    {
        var template = new Template<ReturnsOnDisable>(() => new ReturnsOnDisable());
        var parent = Scenes.Add(new SceneObject());
        template.Take(parent);
        parent.Add(new Listener(_calls, "next"));
        _calls.Clear();
        parent.Active = false;
        Assert.Equal(["next off"], _calls);
        _host.Step();
        Assert.Equal(["next off"], _calls);
    }

    [Fact]
    public void ThrowingPoolCallbackDoesNotLoseTheInstance()
    {
        var errors = new List<Exception>();
        _host.ErrorHandler = errors.Add;
        var template = new Template<ThrowsInPoolCallbacks>(() => new ThrowsInPoolCallbacks());
        var obj = template.Take()!;
        obj.Return();
        Assert.False(obj.Active);
        Assert.Same(obj, template.Take());
        // One error each for the first Take, the Return and the second Take; the object changes
        // state every time all the same.
        Assert.Equal(3, errors.Count);
    }

    /// <summary>
    /// The object is destroyed before it was ever in a scene. Later attempts to add it are ignored
    /// without an exception, whether through the scene, a parent or SetParent.
    /// </summary>
    [Fact]
    public void DestroyedObjectCannotBeAddedAgain()
    {
        var obj = new SceneObject();
        obj.DestroyNow();
        Assert.Null(Scenes.Find<SceneObject>(includeInactive: true));
        Scenes.Add(obj);
        Assert.Null(Scenes.Find<SceneObject>(includeInactive: true));
        var parent = Scenes.Add(new SceneObject());
        parent.Add(obj);
        obj.SetParent(parent);
        Assert.Empty(parent.Children);
    }

    [Fact]
    public void ExceptionDuringDisposeStillAllowsANewHost()
    {
        // The host of the fixture makes room for a new one here, and the fixture's Dispose calls
        // it a second time at the end.
        _host.Dispose();
        var first = new Host(new HostOptions());
        Scenes.Add(new Listener(_calls, "other"));
        Scenes.Add(new ThrowsOnDestroy());
        _calls.Clear();
        // The error reaches the caller, but the listener is still disabled and destroyed, and the
        // next host can start and step.
        Assert.Throws<InvalidOperationException>(first.Dispose);
        Assert.Equal(["other off", "other gone"], _calls);
        using var next = new Host(new HostOptions());
        next.Step();
    }

    private sealed class ReturnsOnDisable : SceneObject
    {
        /// <summary>
        /// Changes the parent's list of children in the middle of the parent's own deactivation.
        /// </summary>
        protected override void OnDisabled() => Return();
    }

    private sealed class ThrowsInPoolCallbacks : SceneObject, IPoolable
    {
        public void OnTakeFromPool() => throw new InvalidOperationException("broken");

        public void OnReturnedToPool() => throw new InvalidOperationException("broken");
    }

    private sealed class ThrowsOnDestroy : SceneObject
    {
        protected override void OnDestroyed() => throw new InvalidOperationException("broken");
    }

    private sealed class Listener(List<string> calls, string name) : SceneObject
    {
        protected override void OnCreated() => calls.Add(name + " created");

        protected override void OnEnabled() => calls.Add(name + " on");

        protected override void OnFirstFrame() => calls.Add(name + " first");

        protected override void Update() => calls.Add(name + " update");

        protected override void OnDisabled() => calls.Add(name + " off");

        protected override void OnDestroyed() => calls.Add(name + " gone");
    }

    /// <summary>
    /// Has no update callback, which is why the expected update sequences contain no entry for it.
    /// </summary>
    private sealed class ListenerComponent(List<string> calls, string name) : Component
    {
        protected override void OnCreated() => calls.Add(name + " created");

        protected override void OnEnabled() => calls.Add(name + " on");

        protected override void OnDisabled() => calls.Add(name + " off");

        protected override void OnDestroyed() => calls.Add(name + " gone");
    }

    private sealed class Spawner(SceneObject late) : SceneObject
    {
        /// <summary>
        /// Keeps the object from being added again in the second frame.
        /// </summary>
        private bool _hasSpawned;

        protected override void Update()
        {
            if (!_hasSpawned)
            {
                _hasSpawned = true;
                Scenes.Add(late);
            }
        }
    }

    private sealed class ThrowsInUpdate : SceneObject
    {
        protected override void Update() => throw new InvalidOperationException("broken");
    }
}
