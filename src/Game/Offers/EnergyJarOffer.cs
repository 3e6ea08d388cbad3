using Game.Ui;

namespace Game.Offers;

/// <summary>A jar that fills with energy spent on runs and can be bought when full. Never activated until the shop sells it.</summary>
public sealed class EnergyJarOffer : Offer
{
    private static EnergyJarOfferData Data => OffersData.EnergyJarOfferData;

    /// <summary>True if the jar has filled since it was last bought.</summary>
    public bool IsCollectedAll => Data.collectionCompletedLevel > Data.offerCompletedLevel;

    public override OfferType OfferType => OfferType.EnergyJar;

    protected override BaseOfferData Record => OffersData.EnergyJarOfferData;

    public override PopupType GetPopupType() => PopupType.EnergyJar;

    public override void UpdateOffer() { }
}
