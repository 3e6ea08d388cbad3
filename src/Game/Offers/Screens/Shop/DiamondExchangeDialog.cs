/*
 * Tells the player how much of a currency is missing and trades diamonds for that amount.
 * Init(currencyType, amount) prices the request, keeps it in two fields, fills the window and then
 * opens it through the inherited Init. The purchase button later calls Exchange, which buys the
 * stored request, plays the collect effect and closes the dialog.
 */
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Offers.Screens;

/// <summary>Sells missing champion tokens for diamonds.</summary>
public sealed class DiamondExchangeDialog : DialogBase
{
    private readonly Kit.Text _infoLabel;
    private readonly Kit.RewardView _itemView;
    private CurrencyType _targetCurrencyType;
    private float _targetCurrencyAmountToEarn;

    public DiamondExchangeDialog()
        : base("", UIColor.Blue, 860, 780)
    {
        ShowBalance(CurrencyType.Diamond);
        Window.Body.AddChildren(
            _infoLabel = new Kit.Paragraph(size: 50).CenterAt(390, 76, 760, 80),
            new Kit.Panel("inset").At(0, 136, 780, 300),
            _itemView = new Kit.RewardView(UIColor.Blue, "diamond", "", 230).CenterAt(390, 286),
            PurchaseButton = new Kit.CostButton(UIColor.Green, size: 62) { Confirmed = Exchange }.CenterAt(390, 534, 460, 140));
    }

    public Kit.CostButton PurchaseButton { get; }

    /// <summary>Opens nothing if the currency has no exchange rate.</summary>
    public void Init(CurrencyType currencyType, float amount)
    {
        // The check comes before any assignment, so a failed lookup leaves the previous request
        // and its labels intact.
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
        var assets = RewardInfoAssetConfig.Current.Dictionary[currencyType.AsRewardType()];
        _itemView.Show(assets.FrameColor, assets.Sprite, BalanceFormatter.FormatCurrency(amount));
        Init();
    }

    private void Exchange()
    {
        // A disabled dialog doesn't reach TryBuy. If the purchase fails, the dialog stays open
        // with the same request.
        if (IsEnabled && DiamondExchange.TryBuy(_targetCurrencyType, _targetCurrencyAmountToEarn))
        {
            // Reads the position of the reward picture while the dialog is still open, hence
            // before Exit.
            UIManager.Instance.CurrencyUIController.CollectViaParticle(_targetCurrencyType, _targetCurrencyAmountToEarn, _itemView.WorldPosition);
            Exit();
        }
    }
}
