using Game.Core;
using Game.Levels;

namespace Game.Hero;

public enum ItemOperation
{
    None,
    Collect,
    Equiped,
    Merged,
    Upgrade,
}

/// <summary>Only one of the three operations is set; the others have default values.</summary>
public struct HeroEventContext(
    GameMode gameMode,
    HeroChestOperation heroChestOperation,
    HeroItemOperation heroItemOperation,
    HeroItemV2Operation heroItemV2Operation) : IBaseEventContext
{
    public HeroChestOperation HeroChestOperation = heroChestOperation;
    public HeroItemOperation HeroItemOperation = heroItemOperation;
    public HeroItemV2Operation HeroItemV2Operation = heroItemV2Operation;

    public GameMode GameMode { get; set; } = gameMode;

    public override readonly string ToString() =>
        $"HeroEventContext:\n- GameMode: {GameMode}\n- HeroChestOperation: {HeroChestOperation}\n" +
        $"- HeroItemOperation: {HeroItemOperation}\n- HeroItemV2Operation: {HeroItemV2Operation}";
}

public struct HeroChestOperation(bool opened, KeyType chestKeyType)
{
    public bool Opened = opened;
    public KeyType ChestKeyType = chestKeyType;

    public override readonly string ToString() => $"HeroChestOperation: ChestKeyType = {ChestKeyType}";
}

public struct HeroItemOperation(HeroItem? heroItem, ItemOperation operation)
{
    public HeroItem? HeroItem = heroItem;
    public ItemOperation Operation = operation;

    public override readonly string ToString() => $"HeroItemOperation:\n- HeroItem: {HeroItem}\n- Operation: {Operation}";
}

public struct HeroItemV2Operation(HeroItemV2? heroItemV2, ItemOperation operation)
{
    public HeroItemV2? HeroItemV2 = heroItemV2;
    public ItemOperation Operation = operation;

    public override readonly string ToString() => $"HeroItemV2Operation:\n- HeroItemV2: {HeroItemV2}\n- Operation: {Operation}";
}
