using Engine;
using Game.Data;
using Game.Integration;
using Game.Levels;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>The home screen's button that removes the ads; shown once forced ads can appear.</summary>
[HomeWidget(HomeArea.Right, order: 100)]
public sealed class NoAdsIAPProductUIButton : Kit.SideButton, IHomeWidget
{
    private readonly IAPProduct _iapProduct = PurchaseFlow.GetProduct("no_ads")!;

    public NoAdsIAPProductUIButton()
        : base("no_ads", "No ads", isGold: true)
    {
        Clicked = () => IAPPriceButton.Buy(_iapProduct);
        Add(new Kit.Tag(UIColor.Green, CurrencyUtils.GetLocalPrice(_iapProduct.LocalizedPrice, _iapProduct.IsoCurrencyCode), 24)
        {
            Anchor = Anchor.Top.WithCenterPivot(),
            Position = new(0, -12),
        });
    }

    public void Setup() => PurchaseFlow.OnPurchaseCompleted += (_, _) => Init();

    public void Init() => Active =
        !GameplayRuntimeConfig.Instance.IsGlobalFirstEra && AdManager.Instance.CanShowForcedAds() && DataManager.Instance.GetSaveableData<AdData>().isAdsEnabled;
}
