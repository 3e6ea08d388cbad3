/*
 * Groups the button sprite and the two popup sprites of one timeline's offer.
 */
using Engine;

namespace Game.Offers;

public sealed class TimelineOfferImageConfig
{
    public Sprite ButtonImage = null!;
    public Sprite PopupLeftImage = null!;
    public Sprite PopupRightImage = null!;
}
