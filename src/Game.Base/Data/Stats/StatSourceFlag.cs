namespace Game.Data;

/// <summary>The sources of stat bonuses.</summary>
[Flags]
public enum StatSourceFlag
{
    None = 0,
    Card = 1,
    HeroItemBase = 2,
    HeroItemCrowd = 4,
    HeroItemSet = 8,
    Ability = 16,
    HeroItemV2 = 32,
    Blessing = 64,
    Champions = 128,
    Pets = 256,
    PetsBuild = 512,
    Talents = 1024,

    /// <summary>All sources except those that apply only to the hero.</summary>
    CrowdOnly = All - HeroItemBase,
    All = 2047,
}
