using Engine;

namespace Game.Hero;

public sealed class HeroConfig
{
    /// <summary>Only the first entry is used.</summary>
    public List<HeroData> HeroDatas = [];
    public Dictionary<HeroItemSlotType, string> SlotNames = [];
    public float HeroScale = 1.2f;

    /// <summary>
    /// Added to the formation's radius while the hero runs with the crowd. The player's trigger and the pets don't move with it,
    /// so a large value pushes a full crowd over the fence.
    /// </summary>
    public float HeroCrowdSpacingOffset = 1;

    /// <summary>The warrior level of the current era whose damage is used as the base damage.</summary>
    public int WarriorLevelToGetExtraDamageFromActiveEra = 1;

    /// <summary>The levelled item in the tutorial's chest.</summary>
    public HeroItem FirstItemToUnlock = null!;

    public static HeroConfig Current => Tables.Get<HeroConfig>("hero/hero");

    public HeroData GetHero() => HeroDatas[0];

    public string GetSlotName(HeroItemSlotType slotType) => SlotNames.GetValueOrDefault(slotType, "Inventory");
}
