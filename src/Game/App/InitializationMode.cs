namespace Game.App;

/// <summary>The game mode to enter after boot.</summary>
public enum InitializationMode
{
    Main,
    Battle,
    Dungeon,
}
