/*
 * Shows the total premium rewards of one fund and starts its purchase. Subclasses supply the fund
 * controller and can fill the Extra area. Init with a fund index opens the dialog, fills in the
 * rewards and product, and fits the window to them. A successful purchase of the shown product
 * closes the dialog, and hiding it clears the rewards.
 */
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>Sells the premium lane of one fund, showing what it pays in total.</summary>
public abstract class FundIAPDialog : DialogBase
{
    private const float Width = 960;
    private const float BodyWidth = Width - 80;
    private const float RewardsTop = 470, PriceHeight = 184, Gap = 10;

    private readonly string _title;
    private readonly OfferPopupHeader _offerPopupHeader;
    private readonly RewardGrid _rewards = new() { Size = new(BodyWidth - 40, 1000) };
    private readonly Kit.Panel _rewardsPanel;
    private int _fundIndex;

    /// <param name="extraHeight">The height of <see cref="Extra"/>.</param>
    protected FundIAPDialog(string title, UIColor color, string icon, float extraHeight = 0)
        : base(title, color, Width, 0)
    {
        _title = title;
        _offerPopupHeader = Window.Body.Add(new Kit.Showcase(BodyWidth, 430, UIColor.Purple).At(0, 26, BodyWidth, 430))
            .Add(new OfferPopupHeader("PREMIUM", UIColor.Orange, icon, "diamond", "star") { LocalScale = new(0.86f) });
        _rewardsPanel = Window.Body.Add(new Kit.Panel("inset") { Children = [_rewards] });
        Extra = Window.Body.Add(new Element { Size = new(BodyWidth, extraHeight) });
        // The button doesn't buy by itself, so the click goes through the fund controller. The
        // lambda reads _fundIndex when clicked and so follows the latest Init.
        PriceButton = Window.Body.Add(new IAPPriceButton { Anchor = Anchor.Bottom, BuysOnClick = false, OnClick = () => Fund.TryPurchaseFund(_fundIndex) });
    }

    public IAPPriceButton PriceButton { get; }

    protected abstract FundController Fund { get; }

    /// <summary>Room between the rewards and the price.</summary>
    protected Element Extra { get; }

    public override void Setup()
    {
        base.Setup();
        PurchaseFlow.OnPurchaseCompleted += OnIAPCompleted;
    }

    public virtual void Init(int fundIndex)
    {
        _fundIndex = fundIndex;
        // Index 0 keeps the plain title, while index 1 appends the number 2.
        Window.Title.Text = fundIndex == 0 ? _title : $"{_title} {fundIndex + 1}";
        Init();
        _rewards.Show(Fund.Config.GetTotalPremiumRewards(fundIndex));
        FitRewards();
        // A null product leaves the button's text alone, so blanking it first keeps an earlier
        // fund's price from staying visible.
        PriceButton.SetText(" ");
        PriceButton.Product = Fund.GetProduct(fundIndex);
        _offerPopupHeader.Init();
    }

    protected override void OnHideComplete()
    {
        base.OnHideComplete();
        _offerPopupHeader.Exit();
        _rewards.Clear();
    }

    /// <summary>
    /// Call this after the rewards are shown, as it reads their height. For a grid 300 high the
    /// panel is 340, Extra starts at 470 + 340 + 10 = 820, and with no extra height the body
    /// becomes 820 + 184 = 1004.
    /// </summary>
    private void FitRewards()
    {
        float height = _rewards.FullHeight + 40;
        float extraTop = RewardsTop + height + Gap;
        _rewardsPanel.At(0, RewardsTop, BodyWidth, height);
        Extra.At(0, extraTop, BodyWidth, Extra.Size.Y);
        Window.BodyHeight = extraTop + Extra.Size.Y + PriceHeight;
    }

    private void OnIAPCompleted(string productId, bool isPurchased)
    {
        if (IsEnabled && isPurchased && productId == PriceButton.Product?.id)
        {
            Exit();
        }
    }
}
