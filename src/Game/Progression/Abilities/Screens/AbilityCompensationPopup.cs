using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>Refunds one card pack per ability upgrade after abilities have been switched off.</summary>
[Popup(PopupType.AbilityCompensation)]
public sealed class AbilityCompensationPopup() : CompensationPopup("CARDS ARE HERE!", "Cards have replaced abilities. Here is a card pack for every upgrade that you bought.")
{
    private static AbilityPersistent Saved => AbilityPersistent.Current;

    protected override List<(CurrencyType Currency, float Amount)> GetRewards() =>
        AbilityManager.Instance.ShouldAbilityFeatureCompensate ? [(CurrencyType.CardPack, Saved.PurchasedAbilityCount)] : [];

    protected override void Claim()
    {
        CreditRewards();
        Saved.IsAbilityFeatureCompensated = true;
    }
}
