using Game.Offers;

namespace Game.Mine;

/// <summary>The premium lane of a mine fund.</summary>
public sealed class MineFundItem : IAPProductItem
{
    public override bool CanGrant => MineManager.Instance.IsActive;

    /// <summary>The fund controller opens the lane when the purchase of its product completes.</summary>
    public override void Purchase()
    {
    }
}
