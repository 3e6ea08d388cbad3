namespace Game.Offers;

public sealed class IAPProductSaveData
{
    public string id = "";
    public bool isPurchased;

    /// <summary>Counts purchases, restores and marks.</summary>
    public int purchasedCount;

    /// <summary>The same count since the last completed timeline.</summary>
    public int purchasedInTimeline;
}
