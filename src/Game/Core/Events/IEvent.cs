namespace Game;

/// <summary>What can be sent over an event bus.</summary>
public interface IEvent;

/// <summary>An event of the game, and the mode in which it happened.</summary>
public interface IBaseEventContext : IEvent
{
    GameMode GameMode { get; set; }
}
