namespace Game.Levels;

/// <summary>The kind of road that the player is on.</summary>
public enum SectionType
{
    Shooter = 0,

    /// <summary>Past the finish line, where the crowd fights the hexagon wall or the enemy wave.</summary>
    LevelEndShooter = 1,

    /// <summary>The end of the road; reaching it ends the run.</summary>
    LevelEnd = 2,
    Dungeon = 3,
}
