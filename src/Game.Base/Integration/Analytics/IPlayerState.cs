namespace Game.Integration;

/// <summary>Gives the values of keys that describe the player in the events of many features. The classes are found by reflection.</summary>
public interface IPlayerState
{
    Dictionary<string, Func<EventValue>> Values { get; }
}
