using Game.Data;

namespace Game.Offers;

/// <summary>Energy, added above the cap.</summary>
public class EnergyItem : ConsumableProductItem
{
    public EnergyItem() => RewardType = RewardType.Energy;

    public override bool CanGrant => Energy.IsEnergySystemEnabled();

    private static EnergyController Energy => EnergyManager.Instance.EnergyController;

    public override List<(RewardType Type, float Amount)> Purchase() => Grant(EnergySource.IAP);

    public override List<(RewardType Type, float Amount)> PurchaseFree(string source) =>
        Grant(Enum.GetValues<EnergySource>().FirstOrDefault(value => value.ToString() == source));

    private List<(RewardType Type, float Amount)> Grant(EnergySource source)
    {
        Energy.IncrementEnergy((int)GrantedAmount, source);
        return Rewards;
    }
}
