using Game.Data;
using Game.Offers;

namespace Game.Progression;

/// <summary>The product item that opens the second research queue for a while.</summary>
public sealed class SecondResearchQueueItem : IAPProductItem
{
    public override bool CanGrant => TalentManager.Instance.IsInitialized;

    public override List<(RewardType Type, float Amount)> Purchase()
    {
        TalentManager.Instance.ResearchController.ActivateSecondResearchQueue();
        return [];
    }
}
