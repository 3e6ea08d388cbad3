using Game.Core;
using Game.Data;
using Game.Pass;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>Sells missing champion tokens for diamonds, and leads to the season pass, which gives them for free.</summary>
public sealed class DiamondExchangeDialog : DialogBase
{
    private const float FullHeight = 930, HeightWithoutPass = 780;

    private readonly Kit.Text _infoLabel;
    private readonly Kit.RewardView _priceView, _itemView;
    private CurrencyType _targetCurrencyType;
    private float _targetCurrencyAmountToEarn;

    public DiamondExchangeDialog()
        : base("", UIColor.Blue, 860, FullHeight)
    {
        ShowBalance(CurrencyType.Diamond);
        Window.Body.AddChildren(
            _infoLabel = new Kit.Paragraph(size: 50).CenterAt(390, 76, 760, 80),
            new Kit.Panel("inset").At(0, 136, 780, 300),
            _priceView = new Kit.RewardView(UIColor.Blue, "diamond", "", 230).CenterAt(176, 286),
            new Kit.Icon("arrow_right_green", 96).CenterAt(390, 286),
            _itemView = new Kit.RewardView(UIColor.Blue, "diamond", "", 230).CenterAt(604, 286),
            PurchaseButton = new Kit.CostButton(UIColor.Green, size: 62) { Confirmed = Exchange }.CenterAt(390, 534, 460, 140),
            PassButton = new Kit.Button(UIColor.Blue, "SEASON PASS", 50) { Caption = "Or free from the", OnClick = OpenPass }.CenterAt(390, 694, 460, 140));
    }

    public Kit.CostButton PurchaseButton { get; }

    public Kit.Button PassButton { get; }

    /// <summary>Opens nothing if the currency has no exchange rate.</summary>
    public void Init(CurrencyType currencyType, float amount)
    {
        if (!DiamondExchange.TryGetPrice(currencyType, amount, out float price))
        {
            VaskLogger.Log($"{currencyType} exchange rate is invalid!", LogCategoryType.UI);
            return;
        }

        _targetCurrencyType = currencyType;
        _targetCurrencyAmountToEarn = amount;
        Window.Title.Text = "GET MORE " + currencyType.InlineIcon();
        _infoLabel.Text = ShopPanel.DescribeMissing(currencyType, amount);
        PurchaseButton.SetCost(CurrencyType.Diamond, price);
        Show(_priceView, CurrencyType.Diamond, price);
        Show(_itemView, currencyType, amount);
        PassButton.Active = TimelinePassManager.Instance.IsTimelinePassActive;
        Window.Frame.Size = Window.Frame.Size with { Y = PassButton.Active ? FullHeight : HeightWithoutPass };
        Init();
    }

    private static void Show(Kit.RewardView view, CurrencyType currency, float amount)
    {
        var assets = RewardInfoAssetConfig.Current.Dictionary[currency.AsRewardType()];
        view.Show(assets.FrameColor, assets.Sprite, BalanceFormatter.FormatCurrency(amount));
    }

    private void OpenPass()
    {
        Exit();
        UIManager.Instance.PopupController.TriggerPopupByType(PopupType.TimelinePass);
    }

    private void Exchange()
    {
        if (IsEnabled && DiamondExchange.TryBuy(_targetCurrencyType, _targetCurrencyAmountToEarn))
        {
            UIManager.Instance.CurrencyUIController.CollectViaParticle(_targetCurrencyType, _targetCurrencyAmountToEarn, _itemView.WorldPosition);
            Exit();
        }
    }
}
