namespace Game.Data;

public enum TutorialType
{
    None,
    Cards,
    Battle,
    Dungeon,
    Hero,
    Ability,
    HeroWithInventory,
    Champion,
    TimelinePass,
    Tower,
    Pets,
    PetBuild,
    Mine,
    PetsV1Compensation,
    PlayerProfile,
}
