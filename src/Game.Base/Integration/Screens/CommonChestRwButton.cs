namespace Game.Integration.Screens;

/// <summary>Rewarded ad button that opens a common chest. Hidden at the daily limit.</summary>
public sealed class CommonChestRwButton : GenericRewardedAdButton
{
    public CommonChestRwButton(float size = 46)
        : base(size) => Setup(RwSourcesContainer.Current.CommonChest);

    public override void UpdateView()
    {
        Active = CanClaimForFree || !IsReachedDailyLimit;
        base.UpdateView();
    }
}
