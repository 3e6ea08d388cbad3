using Engine;
using Game.Data;

namespace Game.Offers;

/// <summary>The numeric values are saved and must not change.</summary>
public enum OfferStatus
{
    Pending = 1,
    Activated = 2,
    Deactivated = 3,
    Completed = 4,
}

/// <summary>Save section: the state of each offer.</summary>
public sealed class OffersData : SaveableData
{
    public ChainOfferData ChainOfferData = new();
    public EnergyJarOfferData EnergyJarOfferData = new();
    public TimelineOfferData TimelineOfferData = new();
    public OnePlusOneOfferData OnePlusOneOfferData = new();
    public BlessingsOfferData BlessingsOfferData = new();
    public EnergyCapOfferData EnergyCapOfferData = new();

    public static OffersData Current => DataManager.Instance.GetSaveableData<OffersData>();

    public override string DataKey => "offers_save";

    /// <summary>Offers used to run on local time, saved without a time zone.</summary>
    public override void Migrate(Version pastVersion)
    {
        foreach (var offer in (BaseOfferData[])[ChainOfferData, EnergyJarOfferData, TimelineOfferData, OnePlusOneOfferData, BlessingsOfferData, EnergyCapOfferData])
        {
            offer.ActivationDateTime = ToUtc(offer.ActivationDateTime);
            offer.DeactivationDateTime = ToUtc(offer.DeactivationDateTime);
        }

        static DateTime ToUtc(DateTime date) => date == default ? date : Time.ToUtc(date);
    }
}

public abstract class BaseOfferData
{
    /// <summary>In UTC.</summary>
    public DateTime ActivationDateTime;

    /// <summary>When the offer was last deactivated or completed, in UTC.</summary>
    public DateTime DeactivationDateTime;
    public OfferStatus OfferStatus = OfferStatus.Pending;
}

public sealed class ChainOfferData : BaseOfferData
{
    /// <summary>Index of the product currently on offer.</summary>
    public int ChainIndex;
}

public sealed class EnergyJarOfferData : BaseOfferData
{
    public int collected;

    /// <summary>The level at which the jar last filled.</summary>
    public int collectionCompletedLevel = -1;

    /// <summary>The level at which the jar was last bought.</summary>
    public int offerCompletedLevel = -1;
}

public sealed class TimelineOfferData : BaseOfferData
{
    /// <summary>The 1-based timelines whose product was bought.</summary>
    public List<int> boughtProductTimelineLevels = [];
}

public sealed class OnePlusOneOfferData : BaseOfferData
{
    /// <summary>1 after the paid product, 2 after the free items.</summary>
    public int PurchasedProductCount;
}

public sealed class EnergyCapOfferData : BaseOfferData
{
    /// <summary>True while the purchased boost is active.</summary>
    public bool IsPurchased;

    /// <summary>In UTC.</summary>
    public DateTime EnergyCapPurchasedDateTime;
}
