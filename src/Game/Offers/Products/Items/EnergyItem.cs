using Game.Data;

namespace Game.Offers;

/// <summary>Energy, added above the cap.</summary>
public class EnergyItem : ConsumableProductItem
{
    public EnergyItem() => RewardType = RewardType.Energy;

    public override bool CanGrant => Energy.IsEnergySystemEnabled();

    private static EnergyController Energy => EnergyManager.Instance.EnergyController;

    public override void Purchase() => Energy.IncrementEnergy((int)amount, EnergySource.IAP);

    public override void PurchaseFree(string source) =>
        Energy.IncrementEnergy((int)amount, Enum.GetValues<EnergySource>().FirstOrDefault(value => value.ToString() == source));
}
