namespace Game;

/// <summary>Where the game goes after its start.</summary>
public enum InitializationMode
{
    Main,
    Battle,
    Dungeon,
}
