namespace Game;

/// <summary>The kind of road that the player is on.</summary>
public enum SectionType
{
    Shooter = 0,

    /// <summary>Past the finish line: the crowd keeps shooting at the level's end.</summary>
    LevelEndShooter = 1,

    /// <summary>The end of the road. Getting there ends the run.</summary>
    LevelEnd = 2,
    Dungeon = 3,
}
