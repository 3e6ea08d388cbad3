using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>The shop, built from the layout of the current shop version.</summary>
[SlidingPanel(0)]
public sealed partial class ShopPanel() : SlidingPanelBase(NavigationState.Shop, "Shop", "shop")
{
    private const float ChestScrollSeconds = 0.8f, DiamondScrollSeconds = 0.2f;

    private readonly List<BaseShopItemConfig> _entries = ShopRemoteConfig.Current.GetShopProductsContainer().ShopItems;
    private List<ShopItem> _shopItems = [];
    private List<ShopUIElementContainer> _containers = [];
    private ScrollView? _scrollRect;

    /// <summary>Empty until the shop is first opened.</summary>
    public IReadOnlyList<ShopItem> ShopItems => _shopItems;

    public override void Init()
    {
        base.Init();
        RefreshIndicator();
        GameClock.OnTimeUpdate += OnTimeUpdate;
    }

    public override void Exit()
    {
        base.Exit();
        GameClock.OnTimeUpdate -= OnTimeUpdate;
    }

    public override void OnPanelFocus()
    {
        base.OnPanelFocus();
        _shopItems.ForEach(static item => item.Init());
        UpdateView();
        HeaderLabel.Init(Title, [CurrencyType.Diamond], []);
    }

    /// <summary>Does nothing if the shop has no chests or has never been opened.</summary>
    public void FocusOnChestsContainer() => FocusOn(_shopItems.Find(static item => item.Config!.ContainerType == ContainerType.Chest), ChestScrollSeconds);

    public void FocusOnDiamonds() => FocusOn(_containers.Find(static container => container.ContainerType == ContainerType.Diamond), DiamondScrollSeconds);

    public void RefreshIndicator() => MenuButton.Dot.Active = _entries.Exists(static entry => entry.ShouldInstantiate && entry.HasNotification);

    protected override void Build()
    {
        _scrollRect = Content.Add(new ScrollView().Inset(0, 12, 0, -32));
        _scrollRect.Content.Layout = new Column { Spacing = 16, Padding = new(0, 24, 0, 48), Align = Anchor.Top };
        (_shopItems, _containers) = ShopBuilder.Build(ShopRemoteConfig.Current.GetShopProductsContainer(), _scrollRect.Content);
        _shopItems.ForEach(item => item.OnSelfViewUpdated += UpdateView);
    }

    private void FocusOn(Element? target, float seconds)
    {
        if (target != null)
        {
            _scrollRect!.Content.Layout!.RebuildNow(); // the shop may have been built in this frame
            _scrollRect.DoFocusOnItem(target, seconds, Ease.InOutSine);
        }
    }

    private void UpdateView()
    {
        _containers.ForEach(static container => container.Refresh());
        RefreshIndicator();
    }

    /// <summary>The dot also depends on midnight and on keys earned on other screens.</summary>
    private void OnTimeUpdate(DateTime utcNow) => RefreshIndicator();
}
