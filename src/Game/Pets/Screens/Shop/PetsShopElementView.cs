/*
 * The constructor lays out the card, wide or narrow, with one view for each reward, but leaves
 * name, price and amounts empty. RefreshView fills them, so it must run before the card is seen
 * and again after a purchase or restock; PetsShopTab sees to that. A press goes through the checks
 * in OnPurchaseButtonClicked to the shop controller, and the new stock comes back with the tab's
 * refresh.
 */
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Integration.Screens;
using Game.Offers;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Pets.Screens;

/// <summary>An offer's card: name, stock, contents and price.</summary>
public sealed class PetsShopElementView : Kit.Panel
{
    public const float Height = 376;

    private readonly ShopReplenishType _replenishType;
    private readonly Kit.Text _nameText = new(size: 32) { Anchor = Anchor.FillTop, Size = new(-40, 88), Position = new(0, -12) };
    private readonly DiscountBadgeLabel _badge = new(116);
    private readonly Kit.NotificationDot _indicator = new();
    private readonly List<RewardDisplayView> _rewardViews = [];

    /// <param name="isWide">True for the only offer of a row, whose price stands beside the contents.</param>
    public PetsShopElementView(PetsShopElement element, ShopReplenishType replenishType, bool isWide)
        : base("slot")
    {
        Element = element;
        _replenishType = replenishType;
        PurchaseButton.Clicked += OnPurchaseButtonClicked;
        PurchaseButton.Anchor = isWide ? Anchor.Right : Anchor.Bottom;
        PurchaseButton.Position = isWide ? new(-36, -44) : new(0, 20);
        PurchaseButton.Size = isWide ? new(320, 124) : new(290, 92);
        var (place, scale) = isWide ? (new Vector2(-392, -44), 0.8f) : (new(0, 18), 0.64f);
        foreach (var _ in element.GetRewards())
        {
            _rewardViews.Add(Add(new RewardDisplayView { LocalScale = new(scale), Position = place }));
            // Vector2 is a value type, so moving place doesn't shift the views already positioned.
            place.X += 200;
        }

        Add(_nameText);
        Add(PurchaseButton).Add(_indicator);
        // By now place is one step past the last reward, and the offset leads back to its corner:
        // after a single reward on a narrow card, 200 - 86 = 114 and 18 + 40 = 58.
        Add(_badge).Position = place + (isWide ? new Vector2(-100, 62) : new(-86, 40));
    }

    public PetsShopElement Element { get; }

    public IAPPriceButton PurchaseButton { get; } = new(44);

    private UIColor PeriodColor => _replenishType switch { ShopReplenishType.Daily => UIColor.Blue, ShopReplenishType.Weekly => UIColor.Purple, _ => UIColor.Orange };

    public void RefreshView()
    {
        int left = PetShortcuts.Shop.GetPurchasesLeft(Element, _replenishType);
        Sprite = Kit.ColoredSprite("frame", left > 0 ? PeriodColor : UIColor.Grey);
        _nameText.Text = $"{Element.Name}\n({left}/{Element.MaxStockAmount})";
        // This changes only the look. A press can still arrive, which is why the click handler
        // asks for the stock again.
        PurchaseButton.LooksDisabled = left == 0;
        _indicator.Active = Element is PetsShopRwElement offer && !AdData.Current.IsReachedDailyLimit(offer.RWAdSource);
        // A product that is still null fails this pattern, and the button then gets the dash from
        // GetPriceText. Sold-out offers also take the other branch.
        if (left > 0 && Element is PetsShopIAPElement { IAPProduct: { } product })
        {
            PurchaseButton.SetPriceText(product.LocalizedPrice, product.IsoCurrencyCode, PurchaseFlow.PricesKnown);
        }
        else
        {
            PurchaseButton.SetText(left == 0 ? "Out of stock" : GetPriceText());
        }

        // The views were counted from GetRewards in the constructor, so the number and order of
        // rewards must not change later; Zip would silently leave out any surplus.
        foreach (var (view, reward) in _rewardViews.Zip(Element.GetRewards()))
        {
            view.Init(reward.Type, reward.Amount, isVisible: true, amountTextMaxSize: 60);
        }

        RefreshBadge();
    }

    private string GetPriceText() => Element switch
    {
        PetsShopInGameCurrencyElement bundle => $"{BalanceFormatter.FormatCurrency(bundle.Price)} {CurrencyType.Diamond.InlineIcon()}",
        PetsShopRwElement video => video.IsFree ? "FREE" : RWAdButton.VideoText,
        _ => "-",
    };

    private void RefreshBadge()
    {
        string value = "value".SizeByPercentage(70);
        // The card's multiplier takes precedence over a discount, since there is one badge for
        // both. Without the card, a video offer shows its discount like the others.
        bool isDoubled = Element is PetsShopRwElement && PetShortcuts.Card.IsPetMonthlyCardActive;
        _badge.Active = isDoubled || Element.DiscountBadgePercentage > 0;
        if (isDoubled)
        {
            _badge.Init([$"x{PetsManager.Instance.ShopConfig.MonthlyCardPetsRwRewardMultiplier}\n{value}", "PetMonthlyCardNoTitle".SpriteName()], UIColor.Orange);
        }
        else
        {
            _badge.Init($"{Element.DiscountBadgePercentage}%\n{value}", UIColor.Red);
        }
    }

    private void OnPurchaseButtonClicked()
    {
        // The order matters: RequireDiamonds is asked only for a bundle in stock, so a sold-out
        // one doesn't lead to a demand for diamonds.
        if (PetShortcuts.Shop.IsInStock(Element, _replenishType) && (Element is not PetsShopInGameCurrencyElement bundle || ShopPanel.RequireDiamonds(bundle.Price)))
        {
            PetShortcuts.Shop.TryPurchase(Element, _replenishType);
        }
    }
}
