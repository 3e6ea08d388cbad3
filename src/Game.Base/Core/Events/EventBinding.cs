namespace Game.Core;

/// <summary>One listener's handlers, registered with an <see cref="EventBus{T}"/>.</summary>
public sealed class EventBinding<T> : IEventBinding<T>
    where T : IEvent
{
    private Action<T>? _onEvent;
    private Action? _onEventNoArgs;

    public EventBinding(Action<T> onEvent) => _onEvent = onEvent;

    public EventBinding(Action onEventNoArgs) => _onEventNoArgs = onEventNoArgs;

    Action<T>? IEventBinding<T>.OnEvent => _onEvent;

    Action? IEventBinding<T>.OnEventNoArgs => _onEventNoArgs;

    public void Add(Action<T> onEvent) => _onEvent += onEvent;

    public void Remove(Action<T> onEvent) => _onEvent -= onEvent;

    public void Add(Action onEventNoArgs) => _onEventNoArgs += onEventNoArgs;

    public void Remove(Action onEventNoArgs) => _onEventNoArgs -= onEventNoArgs;
}
