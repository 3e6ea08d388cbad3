namespace Game.Offers;

/// <summary>The energy that comes with a raised cap; its amount is a remote value.</summary>
public sealed class EnergyCapEnergyItem : EnergyItem
{
    protected override float GrantedAmount => EnergyCapOffer.Settings.InstantEnergyRewardAmount;
}
