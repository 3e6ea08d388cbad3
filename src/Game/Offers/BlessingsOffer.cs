using Game.Integration;
using Game.Player;
using Game.Ui;

namespace Game.Offers;

/// <summary>Blessings boost a stat for several levels. None are available until the offer is implemented.</summary>
public sealed class BlessingsOffer : Offer
{
    public override OfferType OfferType => OfferType.Blessing;

    protected override BaseOfferData Record => OffersData.BlessingsOfferData;

    public override PopupType GetPopupType() => PopupType.Blessings;

    public override void UpdateOffer() { }

    public bool TryGetBlessing(StatType statType, out Blessing blessing)
    {
        blessing = null!;
        return false;
    }

    public void ActivateBlessing(Blessing blessing) { }
}

public sealed class Blessing
{
    public StatType StatType;

    /// <summary>The rewarded ad that activates the blessing.</summary>
    public RWAdSource RwAdSource = null!;
}
