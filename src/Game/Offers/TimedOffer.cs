/*
 * Moves an offer through a cycle: activated until CountdownTime has passed, then deactivated until
 * CooldownTime has passed. Init and UpdateOffer both run the status check first and then set the
 * remaining time, which depends on the new status. Subclasses supply the times through
 * SystemConfig and decide with ReturnsAfterCompletion whether a completed offer joins the cycle
 * again.
 */
using Game.Core;
using Game.Data;

namespace Game.Offers;

/// <summary>An offer that is on sale for a countdown, and returns after a cooldown.</summary>
public abstract class TimedOffer : Offer
{
    protected abstract OfferSystemConfig SystemConfig { get; }

    protected override TimeLineEraLevelConfig ActivationPoint => SystemConfig.TimeLineEraLevelConfig;

    protected override float CountdownTime => SystemConfig.CountdownTime;

    protected abstract bool ReturnsAfterCompletion { get; }

    public override void Init()
    {
        CheckAndSetOfferStatusFromTimePeriod();
        SetActivationLeftTime();
    }

    public override void UpdateOffer()
    {
        if (TryStart() && (ReturnsAfterCompletion || OfferStatus != OfferStatus.Completed))
        {
            CheckAndSetOfferStatusFromTimePeriod();
            SetActivationLeftTime();
            ReportUpdate();
        }
    }

    public override List<PopupType> GetSessionPopups() => PopupIf(true);

    private void CheckAndSetOfferStatusFromTimePeriod()
    {
        // A call takes at most one step: an expired offer is deactivated now, and its cooldown is
        // tested on a later call. A completed offer that doesn't return matches neither branch.
        bool isAway = OfferStatus == OfferStatus.Deactivated || (OfferStatus == OfferStatus.Completed && ReturnsAfterCompletion);
        if (OfferStatus == OfferStatus.Activated && new Countdown(Record.ActivationDateTime, CountdownTime).IsOver)
        {
            DeactivateOffer();
        }
        else if (isAway && new Countdown(Record.DeactivationDateTime, SystemConfig.CooldownTime).IsOver)
        {
            ActivateOffer();
        }
    }
}
