using Engine;
using Game.Data;
using Game.Integration;
using Game.Levels;
using Game.Levels.Screens;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>The home screen's button for the offer that removes the ads, at one tap; shown once forced ads can appear.</summary>
[HomeWidget(HomeArea.Right, order: 100)]
public sealed class NoAdsIAPProductUIButton : Kit.SideButton, IHomeWidget
{
    public NoAdsIAPProductUIButton()
        : base("no_ads", "No ads", isGold: true)
    {
        var product = PurchaseFlow.GetProduct("no_ads")!;
        Clicked += () => IAPPriceButton.Buy(product);
        Add(new Kit.Tag(UIColor.Green, CurrencyUtils.GetLocalPrice(product.LocalizedPrice, product.IsoCurrencyCode), 24)
        {
            Anchor = Anchor.Top.WithCenterPivot(),
            Position = new(0, -12),
        });
    }

    public void Setup() => PurchaseFlow.OnPurchaseCompleted += (_, _) => Init();

    public void Init() => Active =
        !GameplayRuntimeConfig.Instance.IsGlobalFirstEra && AdManager.Instance.CanShowForcedAds() && AdData.Current.isAdsEnabled;
}
