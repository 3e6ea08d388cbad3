namespace Game;

/// <summary>A listener as its bus sees it.</summary>
public interface IEventBinding<T>
{
    Action<T>? OnEvent { get; set; }

    Action? OnEventNoArgs { get; set; }
}
