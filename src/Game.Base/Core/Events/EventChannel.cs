namespace Game.Core;

/// <summary>A shared event without arguments. The instances are in <see cref="EventChannels"/>.</summary>
public abstract class EventChannel
{
    private readonly Listeners<Action> _listeners = new();

    public event Action OnValueChanged
    {
        add => _listeners.Add(value);
        remove => _listeners.Remove(value);
    }

    public void Invoke() => _listeners.Invoke(0, static (listener, _) => listener());
}

/// <summary>A shared event with one argument.</summary>
public abstract class EventChannel<T>
{
    private readonly Listeners<Action<T>> _listeners = new();

    public event Action<T> OnValueChanged
    {
        add => _listeners.Add(value);
        remove => _listeners.Remove(value);
    }

    public int ListenerCount => _listeners.Count;

    public void Invoke(T value) => _listeners.Invoke(value, static (listener, value) => listener(value));
}

public sealed class EmptyEventChannel : EventChannel;

public sealed class BoolEventChannel : EventChannel<bool>;

public sealed class StateEventChannel : EventChannel<State>;
