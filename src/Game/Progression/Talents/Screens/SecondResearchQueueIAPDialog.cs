/*
 * Offers the product that opens the second research queue and lists the rewards bundled with it.
 * Setup fetches the product once and listens for purchases, Init fills in the texts and rewards
 * from it, and a completed purchase of that product closes the dialog.
 */
using Game.Core;
using Game.Data;
using Game.Offers;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>Sells the second research queue.</summary>
public sealed class SecondResearchQueueIAPDialog : DialogBase
{
    private readonly IAPPriceButton _iapPriceButton = new(62) { Children = { new Kit.Shine() } };
    private readonly Kit.Paragraph _descriptionLabel = new(size: 42);
    private readonly RewardGrid _rewards = new();

    public SecondResearchQueueIAPDialog()
        : base("SECOND QUEUE", UIColor.Purple, 880, 1100) => Window.Body.AddChildren(
        new Kit.Showcase(800, 320, UIColor.Purple)
        {
            Children =
            {
                new Kit.Icon("talent", 220) { Position = new(-90, 0) },
                new Kit.DiscountBadge(UIColor.Orange, "x2", 220) { Position = new(120, 0) },
                new Kit.Sparkles(700, 260),
            },
        }.At(0, 24, 800, 320),
        _descriptionLabel.At(90, 360, 620, 130),
        _rewards.At(0, 506, 800, 220),
        _iapPriceButton.At(130, 762, 540, 156));

    public override void Setup()
    {
        _iapPriceButton.Product = PurchaseFlow.GetProduct(TalentSystemConfig.Current.SecondResearchQueueProductId);
        PurchaseFlow.OnPurchaseCompleted += OnIAPCompleted;
    }

    public override void Init()
    {
        base.Init();
        // Days is the whole-day part of the span: 604800 seconds gives 7, and 36 hours gives 1.
        int days = TimeSpan.FromSeconds(TalentManager.Instance.TalentRemoteConfig.data.SecondQueueOfferActiveTimeInSeconds).Days;
        _descriptionLabel.Text = $"Unlock second talent upgrade queue for {days} days!";
        // A missing product, or one without a bundle item, leaves an empty list, so the grid shows
        // no rewards instead of failing.
        var rewards = _iapPriceButton.Product?.Items.OfType<MultipleRewardsIAPItem>().FirstOrDefault()?.RewardInfos ?? [];
        _rewards.Show(rewards.Select(static reward => (reward.RewardType, reward.Amount)));
        // Has to follow Show, since it looks among the grid's views for the skip ticket and adds
        // the minutes one ticket is worth.
        _rewards.Views.FirstOrDefault(static view => view.RewardType == RewardType.ResearchSkipTicket)?.SetupAdditionalInfoText(RunningResearchDialog.TicketTimeText);
    }

    protected override void OnHideComplete()
    {
        base.OnHideComplete();
        _rewards.Clear();
    }

    private void OnIAPCompleted(string productId, bool isPurchased)
    {
        // The event carries a product id, so purchases of other products are ignored here.
        if (isPurchased && productId == _iapPriceButton.Product?.id)
        {
            Exit();
        }
    }
}
