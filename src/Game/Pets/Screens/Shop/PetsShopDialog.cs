/*
 * Hosts two tabs of the same class that differ in the delegate choosing their offers from the shop
 * config. Setup hands them to the tab controller and has to run before Init, which opens the
 * market and fills the header. The indicator on the offers tab is worked out on Init and whenever
 * that tab gains or loses focus.
 */
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>The pet shop on the whole screen: bundles for diamonds in one tab, videos and products in the other.</summary>
public sealed class PetsShopDialog : FullScreenDialog
{
    private readonly HeaderLabel _headerLabel = new();
    private readonly TabController _tabController = new TabController().Inset(0, HeaderLabel.Height, 0, 170);

    /// <summary>
    /// The page and the button are created here so that the private constructor can both pass them
    /// to the base and list them as children.
    /// </summary>
    public PetsShopDialog()
        : this(new Kit.Page { HitTest = HitTestMode.Block }, new Kit.Button(UIColor.Blue, "BACK", 54) { Anchor = Anchor.Bottom, Position = new(0, 24), Size = new(400, 126) })
    {
    }

    private PetsShopDialog(Kit.Page page, Button backButton)
        : base(page, backButton) => Children = [page, _tabController, _headerLabel, backButton];

    public PetsShopTab MarketTab { get; } = new("MARKET", static period => [.. PetsManager.Instance.ShopConfig.GetInGameCurrencyElements(period)]);

    public PetsShopTab OfferTab { get; } =
        new("OFFERS", static period => [.. PetsManager.Instance.ShopConfig.GetRwElements(period), .. PetsManager.Instance.ShopConfig.GetIAPElements(period)]);

    public override void Setup()
    {
        _tabController.Setup([MarketTab, OfferTab]);
        OfferTab.OnTabFocused += RefreshIndicator;
        OfferTab.OnTabUnfocused += RefreshIndicator;
    }

    public override void Init()
    {
        base.Init();
        _tabController.Init();
        _tabController.ChangeTab(MarketTab);
        _headerLabel.Init("PET SHOP", [CurrencyType.Diamond], [CurrencyType.PetFood, CurrencyType.PetBuildToken]);
        RefreshIndicator();
    }

    public override void Exit()
    {
        base.Exit();
        _tabController.Exit();
        _headerLabel.Exit();
    }

    /// <summary>
    /// While the player is looking at the offers the indicator is off; it returns on leaving if a
    /// video reward can still be claimed.
    /// </summary>
    private void RefreshIndicator() => OfferTab.SetIndicator(!OfferTab.IsFocused && PetShortcuts.Shop.IsAnyRwElementClaimable());
}
