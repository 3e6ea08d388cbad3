using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

[Popup(PopupType.BlessingCompensation)]
public sealed class BlessingDeactivatedPopup() : CompensationPopup("BLESSINGS ENDED", "Blessings are no longer available. Here are diamonds for your Auto-Blessing.")
{
    protected override List<(CurrencyType Currency, float Amount)> GetRewards() => [(CurrencyType.Diamond, BlessingsOffer.Settings.CompensationDiamondAmount)];

    protected override void Claim() => OfferManager.Instance.GetOffer<BlessingsOffer>().RestoreAutoBlessingCompensation();
}
