/*
 * Pins down the order and lifetime rules of EventBus, then how EventBusManager creates the buses.
 * Listeners append their names to a shared list, and AssertRaise compares that list after a single
 * raise. The Host is created first and disposed after each test.
 */
using Engine;
using Game.Core;
using Game.Levels;
using Game.Progression;

namespace Game.Tests.Core;

public sealed class EventBusTests : IDisposable
{
    private readonly Host _host = new(new HostOptions());
    private readonly EventBus<CardEventContext> _bus = new();
    private readonly List<string> _received = [];

    public void Dispose() => _host.Dispose();

    [Fact]
    public void ListenersRunInSlotOrderAndReuseTheLastFreedSlot()
    {
        var a = Listener("A");
        var b = Listener("B");
        var c = Listener("C");
        var d = Listener("D");
        // The second a is ignored. Slots are now A, B, C; removing b frees the middle one once,
        // and d takes it.
        Register(a, b, c, a);
        _bus.Deregister(b);
        _bus.Deregister(b);
        Register(d);
        AssertRaise("A", "D", "C");

        _bus.Deregister(a);
        _bus.Deregister(c);
        // Slot 0 was freed first and slot 2 last, so b gets slot 2 and a gets slot 0.
        Register(b, a);
        AssertRaise("A", "D", "B");

        _bus.Deregister(a);
        _bus.Deregister(b);
        _bus.Deregister(d);
        // Strict reuse of the last freed slot would give A, C, B here. An emptied bus starts again
        // from its first slot instead.
        Register(c, b, a);
        AssertRaise("C", "B", "A");
    }

    [Fact]
    public void ListenersRemovedDuringARaiseAreSkippedAndAddedOnesWaitForTheNext()
    {
        var late = Listener("late");
        var third = Listener("third");
        // Declared ahead of its value because the callback has to deregister its own binding.
        EventBinding<CardEventContext> once = null!;
        once = new EventBinding<CardEventContext>(_ =>
        {
            _received.Add("once");
            _bus.Deregister(once);
            _bus.Deregister(third);
            _bus.Register(late);
        });
        once.Add(() => _received.Add("and without argument"));
        Register(once, Listener("second"), third);

        AssertRaise("once", "and without argument", "second");
        // The newcomer took a slot freed during the first raise, yet it is heard only from this
        // raise on.
        AssertRaise("second", "late");
    }

    [Fact]
    public void AListenerExceptionAbortsTheRaiseAndPropagates()
    {
        bool isBroken = true;
        Register(Listener("first"), new(() => _ = isBroken ? throw new InvalidOperationException() : 0), Listener("last"));
        Assert.Throws<InvalidOperationException>(() => _bus.Raise(default));
        Assert.Equal(["first"], _received);

        _received.Clear();
        isBroken = false;
        // The same bus must work again after the exception, with no listener lost.
        AssertRaise("first", "last");
    }

    [Fact]
    public void InitCreatesEachBusOnce()
    {
        // Buses exist only after Init; asking earlier is an error and does not create one.
        Assert.Throws<InvalidOperationException>(() => EventBusManager.Instance.GetEventBus<KillEventContext>());
        EventBusManager.Instance.Init();
        var bus = EventBusManager.Instance.GetEventBus<KillEventContext>();
        EventBusManager.Instance.Init();
        Assert.Same(bus, EventBusManager.Instance.GetEventBus<KillEventContext>());
    }

    private EventBinding<CardEventContext> Listener(string name) => new(() => _received.Add(name));

    private void Register(params EventBinding<CardEventContext>[] bindings)
    {
        foreach (var binding in bindings)
        {
            _bus.Register(binding);
        }
    }

    private void AssertRaise(params string[] expected)
    {
        _received.Clear();
        _bus.Raise(new CardEventContext(GameMode.Any, CardOperation.Collect));
        Assert.Equal(expected, _received);
    }
}
