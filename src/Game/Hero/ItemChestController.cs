namespace Game.Hero;

/// <summary>Opens chests. Grants nothing until hero equipment is implemented.</summary>
public class ItemChestController
{
    /// <summary>Opens the chest and adds its items to the inventory.</summary>
    public virtual void CollectItems(ChestData chest) { }
}

/// <summary>Opens chests of mergeable items.</summary>
public sealed class ItemChestV2Controller : ItemChestController;
