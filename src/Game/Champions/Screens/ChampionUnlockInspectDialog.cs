using Game.Data;
using Game.Integration;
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
        bool isForSale = Save.TryGetUnlockPrice(Champion.ChampionType, out _, out float diamonds);
        bool isNext = IsNextToUnlock(Champion);
        Bar.Active = false;
        _note.Active = isForSale && !isNext;
        if (isForSale)
        {
            ShowPrice(diamonds);
        }
        else
        {
            UnlockButton.Caption = "";
            UnlockButton.ShowUnavailable("Not available");
        }

        if (isNext && Remote.TryGetChampionUnlockPrice(Champion.ChampionType, out float price))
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

    private void Unlock()
    {
        var type = Champion.ChampionType;
        if (Save.TryGetUnlockPrice(type, out float tokens, out float diamonds) && Save.TryUnlockChampion(type, tokens, diamonds))
        {
            OmbreluxLogger.Current.ChampionUnlockButtonClicked(type, tokens, diamonds);
            Exit();
        }
    }

    private void OfferDiamonds(CurrencyType missing)
    {
        Save.TryGetUnlockPrice(Champion.ChampionType, out _, out float diamonds);
        ShopPanel.RequireDiamonds(diamonds);
        OmbreluxLogger.Current.ChampionUnlockButtonClicked(Champion.ChampionType, 0, 0);
    }
}
