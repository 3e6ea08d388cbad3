using Engine;

namespace Game.Core;

/// <summary>Holds one event bus for each type that implements <see cref="IEvent"/>.</summary>
public sealed class EventBusManager
{
    private static readonly PerHost<EventBusManager> _instance = new(static () => new EventBusManager());

    private readonly Dictionary<Type, EventBusBase> _eventBuses = [];

    private EventBusManager() { }

    public static EventBusManager Instance => _instance.Value;

    public static void Raise<T>(T context)
        where T : IEvent => Instance.GetEventBus<T>().Raise(context);

    /// <summary>Listens for the rest of the game. Register a binding with the bus to stop earlier.</summary>
    public static void Listen<T>(Action<T> listener)
        where T : IEvent => Instance.GetEventBus<T>().Register(new EventBinding<T>(listener));

    /// <summary>Creates the bus of each event type. Must run before any feature initializes.</summary>
    public void Init()
    {
        foreach (var type in ReflectionUtils.FindImplementationsOf<IEvent>())
        {
            AddEventBus(type, (EventBusBase)Activator.CreateInstance(typeof(EventBus<>).MakeGenericType(type))!);
        }

        VaskLogger.Log("Event bus system initialized!", LogCategoryType.EventBus);
    }

    /// <exception cref="InvalidOperationException">No bus is registered for this event type.</exception>
    public EventBus<T> GetEventBus<T>()
        where T : IEvent =>
        _eventBuses.TryGetValue(typeof(T), out var bus)
            ? (EventBus<T>)bus
            : throw new InvalidOperationException($"Event bus couldn't be found in the dictionary for event: {typeof(T).FullName}");

    private void AddEventBus(Type eventType, EventBusBase eventBus)
    {
        if (!_eventBuses.TryAdd(eventType, eventBus))
        {
            Log.Write($"EventBus for {eventType.Name} is already registered.");
            return;
        }

        VaskLogger.Log($"Registered EventBus for {eventType.Name}", LogCategoryType.EventBus);
    }
}
