namespace Game;

/// <summary>A video button for any placement: of a cell in the shop, for example.</summary>
public sealed class GenericRewardedAdButton() : CountedRwButton(null)
{
    public bool IsUsable => RwAdSource != null && !IsReachedDailyLimit;

    public void Setup(RWAdSource rwAdSource) => RwAdSource = rwAdSource;

    public override void UpdateView()
    {
        base.UpdateView();
        ShowCount(IsUsable && !CanClaimForFree);
        if (CanClaimForFree)
        {
            ShowOpen("Free");
        }
        else if (IsReachedDailyLimit)
        {
            ShowClosed();
        }
        else
        {
            ShowOpen($"{"video".SpriteName()} Free");
        }
    }
}
