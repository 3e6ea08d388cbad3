using Game.Core;

namespace Game.Integration.Screens;

/// <summary>Rewarded ad button of the energy purchase popup.</summary>
public sealed class AddEnergyRwButtonV2() : RWAdButton(RwSourcesContainer.Current.AddEnergyV2, 58)
{
    /// <summary>Raised when any rewarded video ends, for every placement and result.</summary>
    public event Action? OnRwWatched;

    public RwAddEnergyCommandConfig EnergyCommandConfig => RwAdSource!.GetCommandConfig<RwAddEnergyCommandConfig>();

    public override void UpdateView()
    {
        base.UpdateView();
        Caption = IsReachedDailyLimit ? "" : $"Resets in {TimeToMidnightText}";
        ShowOffer($"{"video".SpriteName()} +{EnergyCommandConfig.Amount} energy {"energy".SpriteName()}");
    }

    protected override void RewardedService_OnRWAdWatched(RWAdSource source, PavlorRewardedAdResult result)
    {
        base.RewardedService_OnRWAdWatched(source, result);
        OnRwWatched?.Invoke();
    }
}
