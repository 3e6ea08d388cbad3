namespace Game;

/// <summary>Opens chests. They stay empty until the hero's equipment exists.</summary>
public class ItemChestController
{
    /// <summary>Open one; what came out is in the player's hands.</summary>
    public virtual void CollectItems(ChestData chest) { }
}

/// <summary>The same for items that are merged.</summary>
public sealed class ItemChestV2Controller : ItemChestController;
