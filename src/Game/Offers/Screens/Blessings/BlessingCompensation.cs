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

public sealed class BlessingCompensation : ICompensation
{
    public PopupType PopupType => PopupType.BlessingCompensation;

    public bool IsDue => OfferManager.Instance.GetOffer<BlessingsOffer>().CanRestoreAutoBlessingCompensation();
}
