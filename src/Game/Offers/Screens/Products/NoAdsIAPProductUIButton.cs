using Game.Integration;
using Game.Levels;
using Game.Screens;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>The home screen's button for the offer that removes the ads, at one tap; shown once forced ads can appear.</summary>
[HomeWidget(HomeArea.Right, order: 100)]
public sealed class NoAdsIAPProductUIButton : Kit.SideButton, IHomeWidget
{
    public NoAdsIAPProductUIButton()
        : base("no_ads", "", isGold: true) => Clicked += static () => IAPPriceButton.Buy(PurchaseFlow.GetProduct("no_ads"));

    public void Setup() => PurchaseFlow.OnPurchaseCompleted += (_, _) => Init();

    public void Init() => Active =
        !GameplayRuntimeConfig.IsGlobalFirstEra && AdManager.Instance.CanShowForcedAds() && AdData.Current.isAdsEnabled;
}
