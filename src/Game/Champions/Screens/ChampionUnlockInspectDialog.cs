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
        UnlockButton = Window.Body.Add(new Kit.CostButton(UIColor.Green) { Confirmed = Unlock, Refused = OfferDiamonds }.At(190, ButtonTop, 500, ButtonHeight));
        ShowBalance(CurrencyType.Diamond);
    }

    public Kit.CostButton UnlockButton { get; }

    protected override void RefreshFooter()
    {
        bool isForSale = Remote.TryGetChampionUnlockPrice(Champion.ChampionType, out float price);
        bool isNext = IsNextToUnlock(Champion);
        Bar.Active = false;
        _note.Active = isForSale && !isNext;
        if (isForSale)
        {
            ShowPrice(GetPayment(price).Diamonds);
        }
        else
        {
            UnlockButton.Caption = "";
            UnlockButton.ShowUnavailable("Not available");
        }

        if (isForSale && isNext)
        {
            ShowProgress(CurrencyType.ChampionUnlockToken, price);
        }
    }

    private void ShowPrice(float diamonds)
    {
        if (diamonds > 0)
        {
            UnlockButton.Caption = "UNLOCK NOW!";
            UnlockButton.SetCost(CurrencyType.Diamond, diamonds);
        }
        else
        {
            UnlockButton.Caption = "";
            UnlockButton.SetCost();
            UnlockButton.Text = "UNLOCK";
        }
    }

    private (float Tokens, float Diamonds) GetPayment(float price)
    {
        float tokens = IsNextToUnlock(Champion) ? MathF.Min(price, CurrencyType.ChampionUnlockToken.Balance()) : 0;
        return (tokens, (price - tokens) * Remote.data.UnlockTokenDiamondExchangeRate);
    }

    private void Unlock()
    {
        var type = Champion.ChampionType;
        Remote.TryGetChampionUnlockPrice(type, out float price);
        var (tokens, diamonds) = GetPayment(price);
        if (Save.TryUnlockChampion(type, tokens, diamonds))
        {
            Analytics.ChampionUnlockButtonClicked(type, tokens, diamonds);
            Exit();
        }
    }

    private void OfferDiamonds(CurrencyType missing)
    {
        Remote.TryGetChampionUnlockPrice(Champion.ChampionType, out float price);
        ShopPanel.RequireDiamonds(GetPayment(price).Diamonds);
        Analytics.ChampionUnlockButtonClicked(Champion.ChampionType, 0, 0);
    }
}
