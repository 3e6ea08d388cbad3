/*
 * Covers small helpers that have little in common: list ordering, per-host values, vectors,
 * animation, JSON, the state machine and object pools. The tests share only a Host, which supplies
 * time, scenes and the content folder. The animation test advances that host explicitly, and the
 * pool test redirects the global log sink while it runs.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Extras;
using Game.Player;

namespace Game.Tests.Core;

public sealed class HelperTests : IDisposable
{
    private readonly Host _host = new(new HostOptions { ContentFolder = TestGame.ContentFolder });

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Starts at index count / 2 and then steps left and right in turn: 5 gives 2, 1, 3, 0, 4. An
    /// even count has one more item on the left, so 4 ends with 0.
    /// </summary>
    [Theory]
    [InlineData(5, "2 1 3 0 4")]
    [InlineData(4, "2 1 3 0")]
    [InlineData(1, "0")]
    [InlineData(0, "")]
    public void AlternatingOrderStartsFromTheMiddle(int count, string order)
    {
        Assert.Equal(order, string.Join(' ', ListUtils.GetMiddleFirstAlternatingOrder(count)));
        Assert.Equal(order, string.Join(' ', ListUtils.AlternateFromMiddle(Enumerable.Range(0, count).ToList())));
    }

    [Fact]
    public void AValueThatFailsToLoadIsNotReplacedByThePreviousGames()
    {
        bool fails = false;
        var value = new PerHost<object>(() => fails ? throw new InvalidDataException() : new object());
        Assert.NotNull(value.Value);

        // Ends the host the value was loaded for. Teardown disposes it again, so Host has to
        // accept a second call.
        _host.Dispose();
        using var next = new Host(new HostOptions());
        fails = true;
        Assert.Throws<InvalidDataException>(() => value.Value);
        // Asked twice, because a failed load must neither bring back the old object nor be stored
        // as a result.
        Assert.Throws<InvalidDataException>(() => value.Value);
    }

    [Fact]
    public void RelativeSlerpArcsBetweenItsEndpoints()
    {
        var from = new Vector3(-2, 1, 0);
        var to = new Vector3(3, 0, 5);
        Assert.InRange(Vector3.Distance(from, VectorUtils.RelativeSlerp(from, to, 0, default)), 0, 1e-4f);
        // A position of 7 lies beyond the end and is clamped, so it gives the endpoint itself.
        Assert.InRange(Vector3.Distance(to, VectorUtils.RelativeSlerp(from, to, 7, Vector3.UnitY)), 0, 1e-4f);
        var middle = VectorUtils.RelativeSlerp(from, to, 0.5f, Vector3.UnitY);
        // The endpoints lie at heights 1 and 0, so a straight line would pass at 0.5; only an arc
        // rises above 1.
        Assert.True(middle.Y > 1, $"{middle} is not on an upward arc.");
    }

    [Fact]
    public void InteractAnimationShrinksAndSinksTheObject()
    {
        var obj = Scenes.Add(new SceneObject { LocalPosition = new(0, 2, 0) });
        double end = 0;
        obj.PlayInteractAnimation(0.5f, 0.2f, () => end = Time.Game);
        _host.Run(0.19f);
        // At 0.19 s the 0.2 s delay has not passed, so nothing may have shrunk yet.
        Assert.Equal(Vector3.One, obj.LocalScale);
        _host.Run(0.6f);
        Assert.InRange(end, 0.69, 0.74);
        Assert.Equal(1.5f, obj.LocalPosition.Y, 3);
        // float.Epsilon as the lower bound demands a scale that is tiny but still above zero.
        Assert.InRange(obj.LocalScale.X, float.Epsilon, 1e-6f);
    }

    [Fact]
    public void VectorsRoundTripThroughJson()
    {
        var settings = FlatJson.Read<PlayerMovementData>("""{"bounds":{"x":-6,"y":7.5},"playerSpeed":30}""");
        Assert.Equal((new Vector2(-6, 7.5f), 30), (settings.bounds, settings.playerSpeed));
        Assert.Equal(settings.bounds, FlatJson.Read<PlayerMovementData>(JSONUtils.SerializeJson(settings)).bounds);
    }

    [Fact]
    public void AStateMachineTakesOneTransitionAndTicksTheNewState()
    {
        var calls = new List<string>();
        var a = new A(calls);
        var b = new B(calls);
        // An instance of B under another name: the initializer runs after the constructor and
        // replaces "B".
        var c = new B(calls) { Name = "C" };
        var machine = new StateMachine();
        machine.AddTransition(a, b, () => true);
        machine.AddTransition(b, a, () => calls.Count > 6);
        machine.AddAnyTransition(c, () => calls.Count == 4);
        // No state is set yet, so this tick must record nothing.
        machine.Tick();
        machine.SetState(a);
        machine.Tick();
        // B is already current, so this must not exit and enter it again. The count stays at 4,
        // which the next tick's any-transition waits for.
        machine.SetState(b);
        machine.Tick();
        machine.Tick();
        // The last tick leaves C through the transition registered for b, so transitions go by the
        // state's type, not its instance. A then ticks although its own transition to b is open,
        // since one tick takes one transition.
        Assert.Equal("+A -A +B B -B +C C -C +A A", string.Join(' ', calls));
    }

    [Fact]
    public void AnExhaustedPoolWarnsOnce()
    {
        var lines = new List<string>();
        Log.Sink = line => lines.Add(line.Text);
        VaskLogger.IsDebugBuild = true;
        Pool.Exhausted += PoolHelper.LogPoolExhausted;
        var template = new Template<SceneObject>(static () => new SceneObject(), "Coin");
        PoolHelper.Populate(template, 2, shouldExpand: false);
        var first = PoolHelper.GetPooledObject(template)!;
        Assert.Equal("Coin_0", first.Name);
        Assert.True(PoolHelper.TryGetPooledObject(template, out _));
        Assert.False(PoolHelper.TryGetPooledObject(template, out _));
        Assert.False(PoolHelper.TryGetPooledObject(template, out _));
        PoolHelper.ReturnToPool(first);
        // The second return must not store the object twice, or the pool would hand it out to two
        // users; the null two gets later proves it.
        PoolHelper.ReturnToPool(first);
        Assert.True(PoolHelper.IsInPool(first));
        Assert.Same(first, PoolHelper.GetPooledObject(template));
        Assert.Null(PoolHelper.GetPooledObject(template));
        // Three requests found the pool empty, yet only one warning is allowed.
        Assert.Single(lines, line => line.Contains("All of the objects are currently being utilized for: Coin!"));

        var stone = new Template<SceneObject>(static () => new SceneObject(), "Stone");
        stone.Pool.Prewarm(1);
        // One object is ready and four are taken, so the pool has to grow, but it may report that
        // only once.
        for (int taken = 0; taken < 4; taken++)
        {
            stone.Take();
        }

        new Template<SceneObject>(static () => new SceneObject(), "Leaf").Take();
        Log.Sink = null;
        Assert.Single(lines, line => line.Contains("Pool expanded for Stone!"));
        Assert.Single(lines, line => line.Contains("Missing pool for Leaf, created one with an instance!"));
    }

    /// <summary>
    /// Writes each call to the shared list. The transitions in the test depend on the length of
    /// that list, so recording more or less here changes which states are reached.
    /// </summary>
    private abstract class Recorded(List<string> calls) : IState
    {
        public string Name { get; init; } = "";

        public void Tick() => calls.Add(Name);

        public void OnEnter() => calls.Add("+" + Name);

        public void OnExit() => calls.Add("-" + Name);
    }

    private sealed class A : Recorded
    {
        public A(List<string> calls)
            : base(calls) => Name = "A";
    }

    private sealed class B : Recorded
    {
        public B(List<string> calls)
            : base(calls) => Name = "B";
    }
}
