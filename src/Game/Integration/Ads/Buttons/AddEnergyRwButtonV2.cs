namespace Game;

/// <summary>Energy for a video, in the popup that also sells it.</summary>
public sealed class AddEnergyRwButtonV2() : CountedRwButton(EnergySystemConfig.Current.EnergyRWAdSource, 58)
{
    /// <summary>Some video ended, of whatever placement and however.</summary>
    public Action? OnRwWatched { get; set; }

    public RwAddEnergyCommandConfig EnergyCommandConfig => EnergySystemConfig.Current.EnergyAddRwCommandConfig;

    public override void UpdateView()
    {
        base.UpdateView();
        ShowCount(!IsReachedDailyLimit);
        if (IsReachedDailyLimit)
        {
            ShowClosed();
        }
        else
        {
            ShowOpen($"{"video".SpriteName()} +{EnergyCommandConfig.Amount} energy {"energy".SpriteName()}");
        }
    }

    protected override void RewardedService_OnRWAdWatched(RWAdSource source, PavlorRewardedAdResult result)
    {
        base.RewardedService_OnRWAdWatched(source, result);
        OnRwWatched?.Invoke();
    }
}
