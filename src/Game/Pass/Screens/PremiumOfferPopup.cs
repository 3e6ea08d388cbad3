using Game.Data;
using Game.Offers;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>The layout shared by the two popups that sell the premium pass: a headline, the summed rewards and the price.</summary>
public abstract class PremiumOfferPopup : Popup
{
    private readonly RewardGrid _rewards = new();

    protected PremiumOfferPopup(string title, UIColor color)
        : base(title, color, 920, 1240)
    {
        var showcase = Window.Body.Add(new Kit.Showcase(840, 300, UIColor.Purple).At(0, 28, 840, 300));
        showcase.Add(new Kit.Icon("crown", 210) { Components = [new ScaleUpAndDown()] }.CenterAt(150, 146));
        showcase.Add(Headline.At(280, 24, 530, 250));
        Window.Body.Add(new Kit.Panel("inset") { Children = [_rewards.Inset(24, 24, 24, 24)] }.At(0, 348, 840, 520));
        Window.Body.Add(PriceButton.CenterAt(420, 980, 560, 156));
        PriceButton.Add(new Kit.Shine());
        PriceButton.Product = PurchaseFlow.GetProduct(TimelinePassManager.ProductId);
        PriceButton.Clicked += Buy;
    }

    public IAPPriceButton PriceButton { get; } = new(68) { BuysOnClick = false };

    protected static TimelinePassManager Pass => TimelinePassManager.Instance;

    protected Kit.Text Headline { get; } = new(size: 58) { WordWrap = true };

    public override void Setup()
    {
        base.Setup();
        PurchaseFlow.OnPurchaseCompleted += (productId, purchased) =>
        {
            if (IsInitialized && purchased && productId == TimelinePassManager.ProductId)
            {
                OnIAPCompleted();
            }
        };
    }

    /// <summary>Does nothing while the pass is locked.</summary>
    public override void Init()
    {
        if (Pass.IsTimelinePassActive)
        {
            base.Init();
            _rewards.Show(GetRewards().Select(static reward => (reward.RewardType, reward.Amount)));
        }
    }

    public override void Exit()
    {
        _rewards.Clear();
        base.Exit();
    }

    protected virtual void Buy() => IAPPriceButton.Buy(PriceButton.Product);

    protected abstract List<RewardInfo> GetRewards();

    /// <summary>Called after premium has been granted, while this popup is open.</summary>
    protected abstract void OnIAPCompleted();
}
