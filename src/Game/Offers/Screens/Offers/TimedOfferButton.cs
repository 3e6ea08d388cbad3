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

/// <summary>An offer button with the time left as its caption.</summary>
public abstract class TimedOfferButton<TOffer> : OfferButton<TOffer>
    where TOffer : TimedOffer
{
    private readonly Kit.Countdown _leftTimeText = new(size: 31);

    protected TimedOfferButton(string icon)
        : base(icon, "") => Caption.Add(_leftTimeText.Inset(0, 0, 0, 0));

    protected override void UpdateView()
    {
        Offer.SetActivationLeftTime();
        _leftTimeText.CountFor(Offer.LeftTime);
    }
}
