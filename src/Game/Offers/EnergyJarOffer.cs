namespace Game;

/// <summary>A jar that collects the energy of the runs and is sold when it is full. Until the shop has it, it is never activated.</summary>
public sealed class EnergyJarOffer : Offer
{
    private static EnergyJarOfferData Data => DataManager.Instance.GetSaveableData<OffersData>().EnergyJarOfferData;

    /// <summary>It has filled since it was last bought.</summary>
    public bool IsCollectedAll => Data.collectionCompletedLevel > Data.offerCompletedLevel;

    public bool IsActivate() => Data.OfferStatus == OfferStatus.Activated;
}
