/*
 * Shows the price of a locked champion and sells it. RefreshFooter chooses between a token bar
 * above the button, a diamond price, a free unlock and an unavailable button. The cost button then
 * calls Unlock when the purchase is confirmed, or OfferDiamonds when it is refused for lack of a
 * currency. Prices are read from the save data again at each step instead of being kept in fields.
 */
using Game.Core;
using Game.Data;
using Game.Integration;
using Game.Offers.Screens;
using Game.Ui;
using static Game.Champions.Screens.ChampionShortcuts;

namespace Game.Champions.Screens;

/// <summary>A locked champion. The next one in the roster costs tokens, topped up with diamonds; any other costs diamonds alone.</summary>
public sealed class ChampionUnlockInspectDialog : ChampionDetailsDialog
{
    private const float BarHeight = 54, BarSpace = BarHeight + 20;

    private readonly Kit.ProgressBar _tokens = new(UIColor.Blue, size: 36);

    public ChampionUnlockInspectDialog()
    {
        Window.Body.Add(_tokens.At(20, FooterTop, BodyWidth - 20, BarHeight)).Add(new Kit.Icon("champion_unlock_token", 76).CenterAt(20, 26));
        UnlockButton = Window.Body.Add(new Kit.CostButton(UIColor.Green) { Confirmed = Unlock, Refused = OfferDiamonds });
        ShowBalance(CurrencyType.Diamond);
    }

    public Kit.CostButton UnlockButton { get; }

    protected override void RefreshFooter()
    {
        bool isForSale = Save.TryGetUnlockPrice(Champion.ChampionType, out _, out float diamonds);
        // The token bar needs both conditions: next in the roster and currently for sale.
        bool isNext = IsNextToUnlock(Champion) && isForSale;
        // With the bar the button sits 74 lower (54 for the bar and 20 for the gap), and the
        // window grows by the same amount.
        float buttonTop = FooterTop + (isNext ? BarSpace : 0);
        UnlockButton.At(190, buttonTop, 500, ButtonHeight);
        Window.BodyHeight = buttonTop + ButtonHeight;
        ShowHeaderCurrency(isNext ? CurrencyType.ChampionUnlockToken : CurrencyType.None);
        _tokens.Active = isNext;
        if (isNext)
        {
            ShowTokens();
        }

        UnlockButton.Caption = diamonds > 0 && isForSale ? "UNLOCK NOW!" : "";
        if (!isForSale)
        {
            UnlockButton.ShowUnavailable("");
        }
        else if (diamonds > 0)
        {
            UnlockButton.SetCost(CurrencyType.Diamond, diamonds);
        }
        else
        {
            // For sale with no diamonds to pay, so the button shows a plain text instead of an
            // amount.
            UnlockButton.SetCost();
            UnlockButton.Text = "UNLOCK";
        }
    }

    private void ShowTokens()
    {
        // The result isn't checked, since RefreshFooter calls this only for a champion that is
        // next and for sale.
        Remote.TryGetChampionUnlockPrice(Champion.ChampionType, out float price);
        float owned = CurrencyType.ChampionUnlockToken.Balance();
        _tokens.Progress = GetFill(owned, price);
        _tokens.Text = BalanceFormatter.FormatFraction(owned, price);
        _tokens.ColorVariant = owned >= price ? UIColor.Green : UIColor.Blue;
    }

    private void Unlock()
    {
        var type = Champion.ChampionType;
        // Asks for the price again, because it may have changed since the footer was drawn. If the
        // lookup or the unlock fails, nothing is logged and the dialog stays open.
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
        // Logs zero for both costs, as nothing has been spent here.
        OmbreluxLogger.Current.ChampionUnlockButtonClicked(Champion.ChampionType, 0, 0);
    }
}
