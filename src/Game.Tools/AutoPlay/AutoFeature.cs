namespace Game.Tools;

/// <summary>What a whole playthrough must have used at least once.</summary>
internal enum AutoFeature
{
    Upgrades,
    Shop,
    Chests,
    Gear,
    Profile,
    Cards,
    Blessings,
    Battle,
    Champions,
    Pass,
    Dungeon,
    Tower,
    Pets,
    PetBuild,
    Mine,
    Talents,
    Funds,
    Chain,
}
