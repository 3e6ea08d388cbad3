namespace Game;

/// <summary>A multiple of what a run brought. The panel around it says how much.</summary>
public sealed class MultiplyCurrencyRwButton() : CountedRwButton(RwSourcesContainer.Current.MultiplyCurrency)
{
    public override void UpdateView()
    {
        base.UpdateView();
        Muted = IsReachedDailyLimit;
    }
}
