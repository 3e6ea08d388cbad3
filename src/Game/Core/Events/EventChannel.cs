namespace Game.Core;

/// <summary>A shared event without arguments. The instances are in <see cref="EventChannels"/>.</summary>
public abstract class EventChannel
{
    public Action? OnValueChanged { get; set; }

    public void Invoke() => OnValueChanged?.Invoke();
}

/// <summary>A shared event with one argument.</summary>
public abstract class EventChannel<T>
{
    public Action<T>? OnValueChanged { get; set; }

    public void Invoke(T value) => OnValueChanged?.Invoke(value);
}

public sealed class EmptyEventChannel : EventChannel;

public sealed class BoolEventChannel : EventChannel<bool>;

public sealed class IntEventChannel : EventChannel<int>;

public sealed class FloatEventChannel : EventChannel<float>;
