
namespace Game.Integration.Screens;

/// <summary>A rewarded ad button for any placement, such as a shop cell.</summary>
public class GenericRewardedAdButton(float size = 46) : CountedRwButton(null, size)
{
    /// <summary>Raised when the button has shown a new state.</summary>
    public event Action? ViewUpdated;

    public bool IsUsable => RwAdSource != null && !IsReachedDailyLimit;

    public void Setup(RWAdSource rwAdSource) => RwAdSource = rwAdSource;

    public override void UpdateView()
    {
        base.UpdateView();
        SetCountVisible(IsUsable && !CanClaimForFree);
        ShowOffer(CanClaimForFree ? "FREE" : VideoText);
        ViewUpdated?.Invoke();
    }
}
