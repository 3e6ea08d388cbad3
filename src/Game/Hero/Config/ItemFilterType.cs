namespace Game.Hero;

/// <summary>The slot filters have the numbers of their <see cref="HeroItemSlotType"/>.</summary>
public enum ItemFilterType
{
    ItemSet,
    Helmet,
    Armor,
    Weapon,
    Boot,
    Necklace,
    Ring,
    All,
}

public static class ItemFilterTypeUtils
{
    public static ItemFilterType AsItemFilterType(this HeroItemSlotType slotType) =>
        Enum.IsDefined(slotType) ? (ItemFilterType)slotType : throw new ArgumentOutOfRangeException(nameof(slotType));

    public static HeroItemSlotType AsItemSlotType(this ItemFilterType itemFilterType) => itemFilterType is >= ItemFilterType.Helmet and <= ItemFilterType.Ring
        ? (HeroItemSlotType)itemFilterType
        : throw new ArgumentOutOfRangeException(nameof(itemFilterType));
}
