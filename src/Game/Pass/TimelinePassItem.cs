using Game.Data;
using Game.Offers;

namespace Game.Pass;

/// <summary>Opens the premium lane of the current season.</summary>
public sealed class TimelinePassItem : IAPProductItem
{
    public override bool CanGrant => TimelinePassManager.Instance is { IsTimelinePassActive: true, IsPremiumUser: false };

    public override List<(RewardType Type, float Amount)> Purchase()
    {
        TimelinePassManager.Instance.TrySetTimelinePassState(); // the season may have ended during the payment
        TimelinePassManager.Instance.ActivatePremium();
        return [];
    }
}
