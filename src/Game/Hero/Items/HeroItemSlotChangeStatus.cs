using Game.Data;

namespace Game.Hero;

public enum HeroItemSlotChangeStatus
{
    Equip,
    Unequip,
    LevelUp,
}

public sealed record HeroItemSlotChangeParams(HeroItem Item, int Level, HeroItemSlotChangeStatus Status);

public sealed record HeroItemV2SlotChangeParams(HeroItemV2 Item, RarityQuality RarityQuality, HeroItemSlotChangeStatus Status);
