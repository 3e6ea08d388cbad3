namespace Game.Data;

/// <summary>The numeric values are saved and must not change.</summary>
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
