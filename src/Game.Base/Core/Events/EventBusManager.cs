using Engine;
using Game.Champions;
using Game.Data;
using Game.Hero;
using Game.Levels;
using Game.Pets;
using Game.Player;
using Game.Progression;

namespace Game.Core;

/// <summary>Holds one event bus per event type.</summary>
public sealed class EventBusManager
{
    private static readonly PerHost<EventBusManager> _instance = new(static () => new EventBusManager());

    private readonly Dictionary<Type, EventBusBase> _eventBuses = [];

    private EventBusManager() { }

    public static EventBusManager Instance => _instance.Value;

    /// <summary>Creates the buses. Must run before any feature initializes.</summary>
    public void Init()
    {
        AddEventBus(new EventBus<KillEventContext>());
        AddEventBus(new EventBus<HeroEventContext>());
        AddEventBus(new EventBus<CardEventContext>());
        AddEventBus(new EventBus<LevelStartEventContext>());
        AddEventBus(new EventBus<LevelCompleteEventContext>());
        AddEventBus(new EventBus<LevelFailEventContext>());
        AddEventBus(new EventBus<CurrencyEventContext>());
        AddEventBus(new EventBus<IdleUpgradeEventContext>());
        AddEventBus(new EventBus<TimeMachineEventContext>());
        AddEventBus(new EventBus<ChampionEventContext>());
        AddEventBus(new EventBus<PetEventContext>());
        VaskLogger.Log("Event bus system initialized!", LogCategoryType.EventBus);
    }

    public void AddEventBus<T>(EventBus<T> eventBus)
        where T : IEvent
    {
        if (!_eventBuses.TryAdd(typeof(T), eventBus))
        {
            Log.Write($"EventBus for {typeof(T).Name} is already registered.");
            return;
        }

        VaskLogger.Log($"Registered EventBus for {typeof(T).Name}", LogCategoryType.EventBus);
    }

    /// <exception cref="InvalidOperationException">No bus is registered for this event type.</exception>
    public EventBus<T> GetEventBus<T>()
        where T : IEvent =>
        _eventBuses.TryGetValue(typeof(T), out var bus)
            ? (EventBus<T>)bus
            : throw new InvalidOperationException($"Event bus couldn't be found in the dictionary for event: {typeof(T).FullName}");
}
