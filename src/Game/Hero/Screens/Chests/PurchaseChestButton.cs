/*
 * Prices a chest in keys or diamonds and buys it through ChestPurchase once the base button
 * confirms. Init must supply the chest before the first Update, which reads its key count every
 * time. ShowPrice is the one place that sets cost, dot and clickability, and both Init and Update
 * go through it.
 */
using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Opens one chest for a key or diamonds, or as many as there are keys. Follows the key balance while it is shown.</summary>
public sealed class PurchaseChestButton : Kit.CostButton
{
    private readonly Kit.NotificationDot _indicator = new();
    private readonly Mode _mode;
    private ChestData _chest = null!;
    /// <summary>
    /// Init's ShowPrice replaces the -1, so a first Update raises KeysChanged only if the count has
    /// moved since.
    /// </summary>
    private int _shownKeys = -1;

    public PurchaseChestButton(Mode mode = Mode.Open)
        : base(mode == Mode.OpenAll ? UIColor.Orange : UIColor.Green, mode switch { Mode.OpenAgain => "OPEN AGAIN", Mode.OpenAll => "OPEN ALL", _ => "OPEN" }, 48)
    {
        _mode = mode;
        Confirmed = PurchaseChest;
        Refused = static _ => HeroShortcuts.GoToShop()?.FocusOnDiamonds();
        Add(_indicator);
    }

    public enum Mode
    {
        /// <summary>Leads to the shop's diamonds if the chest is too expensive.</summary>
        Open,
        OpenAgain,
        OpenAll,
    }

    public event Action? KeysChanged;

    public void Init(ChestData chest)
    {
        _chest = chest;
        ShowPrice();
    }

    protected override void Update()
    {
        base.Update();
        if (_shownKeys != ChestPurchase.GetKeyCount(_chest))
        {
            // Stores the new count before the event is raised, so one change is announced once.
            ShowPrice();
            KeysChanged?.Invoke();
        }
    }

    private void ShowPrice()
    {
        _shownKeys = ChestPurchase.GetKeyCount(_chest);
        _indicator.Active = _shownKeys > 0 && _mode == Mode.Open;
        // OPEN ALL stays priced in keys even at zero keys, because it can't be paid in diamonds.
        ShowsBalance = _shownKeys > 0 || _mode == Mode.OpenAll;
        if (ShowsBalance)
        {
            SetCost(_chest.KeyCurrency, _mode == Mode.OpenAll ? ChestPurchase.GetOpenAllCount(_chest) : 1);
        }
        else
        {
            SetCost(CurrencyType.Diamond, _chest.PriceInDiamond);
        }

        // With no keys, OPEN stays clickable so that a refusal can lead to the shop, OPEN AGAIN
        // needs an affordable price, and OPEN ALL is disabled.
        Interactable = _mode == Mode.Open || _shownKeys > 0 || (_mode == Mode.OpenAgain && IsAffordable);
    }

    private void PurchaseChest()
    {
        if (_mode == Mode.OpenAll)
        {
            ChestPurchase.PurchaseAllWithKeys(_chest);
        }
        else
        {
            ChestPurchase.TryPurchaseChest(_chest);
        }
    }
}
