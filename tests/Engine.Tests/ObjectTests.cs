using System.Numerics;

namespace Engine.Tests;

public sealed class ObjectTests : IDisposable
{
    private readonly Host host = new(new HostOptions());
    private readonly List<string> calls = [];

    public void Dispose() => host.Dispose();

    [Fact]
    public void CreatesAndEnablesParentsFirstAndCountsWhatIsOff()
    {
        var tree = new Listener(calls, "a")
        {
            Components = [new ListeningPart(calls, "part")],
            Children = [new Listener(calls, "off") { Active = false }, new Listener(calls, "b")],
        };
        Assert.Empty(calls);

        Scenes.Add(tree);
        Assert.Equal(["a created", "part created", "off created", "b created", "a on", "part on", "b on"], calls);

        calls.Clear();
        host.Step();
        host.Step();
        Assert.Equal(["a first", "b first", "a update", "b update", "a update", "b update"], calls);

        calls.Clear();
        tree.Destroy();
        Assert.True(tree.IsAlive());
        host.Step();
        Assert.False(tree.IsAlive());
        Assert.Equal(["a update", "b update", "a off", "part off", "b off", "a gone", "part gone", "off gone", "b gone"], calls);
    }

    [Fact]
    public void WhatIsSwitchedOnDuringAStepJoinsInTheNextFrame()
    {
        var late = new Listener(calls, "late");
        var maker = new Maker(late);
        Scenes.Add(maker);
        host.Step();
        Assert.Equal(["late created", "late on"], calls);
        host.Step();
        Assert.Equal(["late created", "late on", "late first", "late update"], calls);
    }

    [Fact]
    public void OneFaultEndsOnlyThatStep()
    {
        var faults = new List<Exception>();
        host.Failed = faults.Add;
        Scenes.Add(new Faulty());
        Scenes.Add(new Listener(calls, "next"));
        host.Step();
        Assert.Single(faults);
        Assert.Contains("next update", calls);

        host.Failed = null;
        Assert.Throws<InvalidOperationException>(() => host.Step());
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(30, 200, 340)]
    [InlineData(350, 90, 10)]
    [InlineData(90, 40, 0)]
    public void AnglesComeBackAsTheyWere(float x, float y, float z)
    {
        var thing = Scenes.Add(new SceneObject { LocalAngles = new(x, y, z) });
        Assert.True(Vector3.Distance(new(x, y, z), thing.LocalAngles) < 0.05f, thing.LocalAngles.ToString());
    }

    [Fact]
    public void ANewParentKeepsThePlaceInTheWorld()
    {
        var parent = Scenes.Add(new SceneObject { LocalPosition = new(1, 2, 3), LocalAngles = new(0, 90, 0), LocalScale = new(2) });
        var child = Scenes.Add(new SceneObject { LocalPosition = new(5, 0, 0) });
        child.SetParent(parent);
        Assert.True(Vector3.Distance(new(5, 0, 0), child.WorldPosition) < 1e-4f);
        Assert.True(Vector3.Distance(Vector3.One, child.WorldScale) < 1e-4f);
        parent.LocalPosition += Vector3.UnitY;
        Assert.True(Vector3.Distance(new(5, 1, 0), child.WorldPosition) < 1e-4f);
        Assert.True(Vector3.Distance(Vector3.UnitX, parent.Forward) < 1e-4f);
    }

    [Fact]
    public void PoolsGiveTheLastOneBackFirstAndIgnoreASecondReturn()
    {
        var template = new Template<Listener>(() => new Listener(calls, "x"));
        template.Pool.Fill(2);
        template.Pool.MayGrow = false;
        var first = template.Take(new Vector3(1, 0, 0))!;
        var second = template.Take()!;
        Assert.Equal("Listener_0", first.Name);
        Assert.Null(template.Take());
        Assert.Equal(1, template.Pool.Refused);

        second.Return();
        second.Return();
        first.Return();
        Assert.Same(first, template.Take());
        Assert.Same(second, template.Take());
        Assert.Null(template.Take());

        second.DestroyNow();
        first.Return();
        Assert.Same(first, template.Take());
        Assert.Equal(2, template.Pool.Made);
    }

    [Fact]
    public void WhoLeavesOnBeingSwitchedOffCostsNobodyTheCall()
    {
        var template = new Template<Leaver>(() => new Leaver());
        var parent = Scenes.Add(new SceneObject());
        template.Take(parent);
        parent.Add(new Listener(calls, "next"));
        calls.Clear();
        parent.Active = false;
        Assert.Equal(["next off"], calls);
        host.Step();
        Assert.Equal(["next off"], calls);
    }

    [Fact]
    public void AFaultyListenerCostsThePoolNothing()
    {
        var faults = new List<Exception>();
        host.Failed = faults.Add;
        var template = new Template<FaultyPooled>(() => new FaultyPooled());
        var thing = template.Take()!;
        thing.Return();
        Assert.False(thing.Active);
        Assert.Same(thing, template.Take());
        Assert.Equal(3, faults.Count);
    }

    [Fact]
    public void WhatWasDestroyedStaysGone()
    {
        var thing = new SceneObject();
        thing.DestroyNow();
        Assert.Null(Scenes.Find<SceneObject>(alsoInactive: true));
        Scenes.Add(thing);
        Assert.Null(Scenes.Find<SceneObject>(alsoInactive: true));
        var parent = Scenes.Add(new SceneObject());
        parent.Add(thing);
        thing.SetParent(parent);
        Assert.Empty(parent.Children);
    }

    [Fact]
    public void AFaultAtTheEndLeavesTheThreadFreeForTheNextHost()
    {
        host.Dispose();
        var first = new Host(new HostOptions());
        Scenes.Add(new Listener(calls, "other"));
        Scenes.Add(new FaultyEnd());
        calls.Clear();
        Assert.Throws<InvalidOperationException>(first.Dispose);
        Assert.Equal(["other off", "other gone"], calls);
        using var next = new Host(new HostOptions());
        next.Step();
    }

    private sealed class Leaver : SceneObject
    {
        protected override void OnDisabled() => Return();
    }

    private sealed class FaultyPooled : SceneObject, IPoolable
    {
        public void OnTakeFromPool() => throw new InvalidOperationException("broken");

        public void OnReturnedToPool() => throw new InvalidOperationException("broken");
    }

    private sealed class FaultyEnd : SceneObject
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

    private sealed class ListeningPart(List<string> calls, string name) : Component
    {
        protected override void OnCreated() => calls.Add(name + " created");

        protected override void OnEnabled() => calls.Add(name + " on");

        protected override void OnDisabled() => calls.Add(name + " off");

        protected override void OnDestroyed() => calls.Add(name + " gone");
    }

    private sealed class Maker(SceneObject late) : SceneObject
    {
        private bool made;

        protected override void Update()
        {
            if (!made)
            {
                made = true;
                Scenes.Add(late);
            }
        }
    }

    private sealed class Faulty : SceneObject
    {
        protected override void Update() => throw new InvalidOperationException("broken");
    }
}
