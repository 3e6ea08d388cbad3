namespace Game.Core;

/// <summary>Marker for types sent over an event bus.</summary>
public interface IEvent;

/// <summary>A game event tagged with the mode in which it occurred.</summary>
public interface IBaseEventContext : IEvent
{
    GameMode GameMode { get; set; }
}
