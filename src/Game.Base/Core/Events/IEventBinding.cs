namespace Game.Core;

/// <summary>The handlers that an event bus invokes.</summary>
public interface IEventBinding<T>
{
    Action<T>? OnEvent { get; }

    Action? OnEventNoArgs { get; }
}
