namespace Game.Core;

/// <summary>The mode in which an event occurred. Events outside a run use <see cref="Any"/>.</summary>
public enum GameMode
{
    Unknown = 0,
    MainGame = 1,
    Battle = 2,
    Dungeon = 3,
    Any = 4,
    Tower = 5,
    Mine = 6,
}
