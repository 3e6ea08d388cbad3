using Engine;
using Game.Core;
using Game.Data;
using Game.Offers.Screens;
using Game.Ui;
using static Game.Champions.Screens.ChampionShortcuts;

namespace Game.Champions.Screens;

/// <summary>A locked champion. The next one in the roster costs tokens, topped up with diamonds; any other costs diamonds alone.</summary>
public sealed class ChampionUnlockInspectDialog : ChampionDetailsDialog
{
    private readonly Kit.Paragraph _note = new("Tokens unlock champions in order. Diamonds skip the line.", 30);

    public ChampionUnlockInspectDialog()
    {
        Window.Body.Add(_note.At(0, BarTop, BodyWidth, 54));
        UnlockButton = Window.Body.Add(new Kit.Button(UIColor.Green, size: 56) { Clicked = OnUnlockButtonClicked }.At(190, ButtonTop, 500, ButtonHeight));
        ShowBalance(CurrencyType.Diamond);
    }

    public Kit.Button UnlockButton { get; }

    protected override void RefreshFooter()
    {
        bool isForSale = Remote.TryGetChampionUnlockPrice(Champion.ChampionType, out float price);
        bool isNext = IsNextToUnlock(Champion);
        float diamonds = isForSale ? GetPayment(price).Diamonds : 0;
        UnlockButton.Interactable = isForSale;
        Bar.Active = false;
        _note.Active = isForSale && !isNext;
        UnlockButton.Caption = diamonds > 0 ? "UNLOCK NOW!" : "";
        UnlockButton.Text = diamonds > 0 ? $"{CurrencyType.Diamond.InlineIcon()} {BalanceFormatter.FormatCurrency(diamonds)}" : isForSale ? "UNLOCK" : "Not available";
        if (isForSale && isNext)
        {
            ShowProgress(CurrencyType.ChampionUnlockToken, price);
        }
    }

    private (float Tokens, float Diamonds) GetPayment(float price)
    {
        float tokens = IsNextToUnlock(Champion) ? MathF.Min(price, CurrencyType.ChampionUnlockToken.Balance()) : 0;
        return (tokens, (price - tokens) * Remote.data.UnlockTokenDiamondExchangeRate);
    }

    private void OnUnlockButtonClicked()
    {
        var type = Champion.ChampionType;
        Remote.TryGetChampionUnlockPrice(type, out float price);
        var (tokens, diamonds) = GetPayment(price);
        if (!ShopPanel.RequireDiamonds(diamonds))
        {
            Analytics.ChampionUnlockButtonClicked(type, 0, 0);
        }
        else if (Save.TryUnlockChampion(type, tokens, diamonds))
        {
            DataManager.Instance.Save();
            Analytics.ChampionUnlockButtonClicked(type, tokens, diamonds);
            Exit();
        }
    }
}
