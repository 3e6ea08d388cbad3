/*
 * Refreshes the button from remote settings on each view update, hiding the count badge at the
 * daily limit and showing the configured energy amount.
 */
using Game.Core;

namespace Game.Integration.Screens;

/// <summary>Rewarded ad button of the legacy energy popup.</summary>
public sealed class AddEnergyRwButton() : CountedRwButton(RwSourcesContainer.Current.AddEnergy)
{
    public override void UpdateView()
    {
        base.UpdateView();
        Active = Settings.Get<AdRemoteConfig>().useAddEnergyRW;
        SetCountVisible(!IsReachedDailyLimit);
        ShowOffer($"<size=70><b>{RwAdSource!.GetCommandConfig<RwAddEnergyCommandConfig>().Amount} FREE</b></size> \r\nENERGY");
    }
}
