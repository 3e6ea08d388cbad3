namespace Game;

/// <summary>The numbers stand in saved games.</summary>
public enum RarityQuality
{
    Unidentified = -1,
    Common = 0,
    Uncommon = 1,
    Rare = 2,
    Epic = 3,
    Legendary = 4,
    Mythic = 5,
}
