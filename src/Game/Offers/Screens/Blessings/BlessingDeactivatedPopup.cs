using Game.App;
using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Debugging;
using Game.Hero;
using Game.Integration;
using Game.Integration.Screens;
using Game.Levels;
using Game.Offers;
using Game.Offers.Screens;
using Game.Pass;
using Game.Pets;
using Game.Player;
using Game.Tutorials;
using Game.Ui;

namespace Game.Offers.Screens;

[Popup(PopupType.BlessingCompensation)]
public sealed class BlessingDeactivatedPopup() : CompensationPopup("BLESSINGS ENDED", "Blessings are no longer available. Here are diamonds for your Auto-Blessing.")
{
    protected override List<(CurrencyType Currency, float Amount)> GetRewards() => [(CurrencyType.Diamond, BlessingsOffer.Settings.CompensationDiamondAmount)];

    protected override void Claim() => OfferManager.Instance.GetOffer<BlessingsOffer>().RestoreAutoBlessingCompensation();
}
