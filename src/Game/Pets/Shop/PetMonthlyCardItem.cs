using Game.Data;
using Game.Offers;

namespace Game.Pets;

public sealed class PetMonthlyCardItem : IAPProductItem
{
    /// <summary>A second card would grant nothing while the first is active.</summary>
    public override bool CanGrant => PetsManager.Instance is { IsActive: true, PetMonthlyCardController.IsPetMonthlyCardActive: false };

    public override List<(RewardType Type, float Amount)> Purchase()
    {
        PetsManager.Instance.PetMonthlyCardController.ActivatePetMonthlyCard();
        return [];
    }
}
