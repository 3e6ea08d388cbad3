using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>An offer button with the time left as its caption.</summary>
public abstract class TimedOfferButton<TOffer> : OfferButton<TOffer>
    where TOffer : TimedOffer
{
    private readonly Kit.Countdown _leftTimeText = new(size: 31);

    protected TimedOfferButton(string icon)
        : base(icon) => Caption.Add(_leftTimeText.Inset(0, 0, 0, 0));

    protected override void UpdateView()
    {
        Offer.SetActivationLeftTime();
        _leftTimeText.CountFor(Offer.LeftTime);
    }
}
