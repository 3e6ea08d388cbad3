using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>Sells the premium lane of one fund, showing what it pays in total.</summary>
public abstract class FundIAPDialog : DialogBase
{
    private const float Width = 960;
    private const float BodyWidth = Width - 80;
    private const float BaseHeight = 1230;
    private const float ExtraTop = 900;

    private readonly string _title;
    private readonly OfferPopupHeader _offerPopupHeader;
    private readonly RewardGrid _rewards = new();
    private int _fundIndex;

    /// <param name="extraHeight">The height of <see cref="Extra"/>.</param>
    protected FundIAPDialog(string title, UIColor color, string icon, float extraHeight = 0)
        : base(title, color, Width, BaseHeight + extraHeight)
    {
        _title = title;
        _offerPopupHeader = Window.Body.Add(new Kit.Showcase(BodyWidth, 430, UIColor.Purple).At(0, 26, BodyWidth, 430))
            .Add(new OfferPopupHeader("PREMIUM", UIColor.Orange, icon, "diamond", "star") { LocalScale = new(0.86f) });
        Window.Body.Add(new Kit.Panel("inset") { Children = [_rewards.Inset(20, 20, 20, 20)] }.At(0, 470, BodyWidth, 420));
        Extra = Window.Body.Add(new Element().At(0, ExtraTop, BodyWidth, extraHeight));
        PriceButton = Window.Body.Add(new IAPPriceButton { Anchor = Anchor.Bottom, BuysOnClick = false, OnClick = OnIAPButtonClick });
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
        Window.Title.Text = fundIndex == 0 ? _title : $"{_title} {fundIndex + 1}";
        Init();
        _rewards.Show(Fund.Config.GetTotalPremiumRewards(fundIndex));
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

    private void OnIAPButtonClick()
    {
        Haptics.Tap();
        Fund.TryPurchaseFund(_fundIndex);
    }

    private void OnIAPCompleted(string productId, bool isPurchased)
    {
        if (IsEnabled && isPurchased && productId == PriceButton.Product?.id)
        {
            Exit();
        }
    }
}
