using Game.Offers;

namespace Game.Progression;

/// <summary>The product item that opens the second research queue for a while.</summary>
public sealed class SecondResearchQueueItem : IAPProductItem
{
    public override bool CanGrant => TalentManager.Instance.IsInitialized;

    public override void Purchase() => TalentManager.Instance.ResearchController.ActivateSecondResearchQueue();
}
