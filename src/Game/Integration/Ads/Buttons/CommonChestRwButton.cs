namespace Game;

/// <summary>A chest for a video. It goes when there is none left today.</summary>
public sealed class CommonChestRwButton : RWAdButton
{
    public CommonChestRwButton()
        : base(RwSourcesContainer.Current.CommonChest) =>
        Text = $"{"video".SpriteName()} Free";

    public override void UpdateView()
    {
        base.UpdateView();
        Active = !IsReachedDailyLimit;
    }
}
