using Game.Data;

namespace Game.Offers;

/// <summary>Raises the energy cap for a while.</summary>
public sealed class EnergyCapItem : IAPProductItem
{
    public override bool CanGrant => EnergyManager.Instance.EnergyController.IsEnergySystemEnabled() && !OfferManager.Instance.GetOffer<EnergyCapOffer>().IsEnergyCapPurchased();

    public override string Caption => $"Cap +{EnergyCapOffer.Settings.MaxEnergyCapIncreaseAmount}";

    public override List<(RewardType Type, float Amount)> Purchase()
    {
        OfferManager.Instance.GetOffer<EnergyCapOffer>().ActivateEnergyCapIncrease();
        return [];
    }
}
