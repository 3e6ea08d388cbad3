using Game.Data;

namespace Game.Offers;

/// <summary>Lets remote values override the amounts of the three diamond packs.</summary>
public sealed class IAPRemoteConfig
{
    private const int DiamondPackCount = 3;

    public void Init()
    {
        for (int pack = 1; pack <= DiamondPackCount; pack++)
        {
            if (PurchaseFlow.GetProduct($"diamond_pack_{pack}")?.Items is [DiamondItem item])
            {
                item.amount = RemoteConfig.GetInt($"diamond_pack_{pack}_amount", (int)item.amount);
            }
        }
    }
}
