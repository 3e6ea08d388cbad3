namespace Game.Data;

/// <summary>The panels of the main navigation. Features unlock with the panel that shows them.</summary>
public enum NavigationState
{
    Home,
    Timeline,
    Cards,
    Battle,
    Hero,
    Shop,
    Dungeon,
    Champions,
    TimelinePass,
    Pets,
    Talents,
    Tower,
    Challenges,
    Mine,
    PlayerProfile,
}
