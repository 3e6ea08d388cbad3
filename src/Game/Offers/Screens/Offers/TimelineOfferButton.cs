/*
 * Shows a home button whose picture follows the timeline offer's current image config.
 */
using Game.Screens;

namespace Game.Offers.Screens;

[HomeWidget(HomeArea.Right, order: 0)]
public sealed class TimelineOfferButton() : OfferButton<TimelineOffer>("timeline_offer_1")
{
    protected override void UpdateView() => IconView.SetSprite(Offer.GetCurrentImageConfig().ButtonImage);
}
