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

namespace Game.Offers;

/// <summary>Keeps all blessings active without videos.</summary>
public sealed class AutoBlessItem : IAPProductItem
{
    public override bool CanGrant => Blessings.IsEnabled;

    private static BlessingsOffer Blessings => OfferManager.Instance.GetOffer<BlessingsOffer>();

    public override void Purchase() => Blessings.ActivateAutoBlessing();
}
