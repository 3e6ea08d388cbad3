namespace Game.Offers;

/// <summary>The energy that comes with a raised cap; its amount is a remote value.</summary>
public sealed class EnergyCapEnergyItem : EnergyItem
{
    public override string Caption => $"{EnergyCapOffer.Settings.InstantEnergyRewardAmount}";

    public override void Purchase()
    {
        amount = EnergyCapOffer.Settings.InstantEnergyRewardAmount;
        base.Purchase();
    }

    public override void PurchaseFree(string source)
    {
        amount = EnergyCapOffer.Settings.InstantEnergyRewardAmount;
        base.PurchaseFree(source);
    }
}
