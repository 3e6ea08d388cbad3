using Game.Data;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>
/// Opens one chest for a key or diamonds, or as many as there are keys. Follows the key balance while it is shown. When the keys have run
/// out, it asks before it takes diamonds, and doesn't ask again until <see cref="ForgetAnswer"/>.
/// </summary>
public sealed class PurchaseChestButton : Kit.CostButton
{
    private readonly Kit.NotificationDot _indicator = new();
    private readonly Mode _mode;
    private ChestData _chest = null!;
    private int _shownKeys = -1;
    private bool _maySpendDiamonds;

    public PurchaseChestButton(Mode mode = Mode.Open)
        : base(mode == Mode.OpenAll ? UIColor.Orange : UIColor.Green, mode == Mode.OpenAll ? "OPEN ALL" : "OPEN", 48)
    {
        _mode = mode;
        Confirmed = PurchaseChest;
        Refused = GoToShop;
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

    public void ForgetAnswer() => _maySpendDiamonds = false;

    protected override void Update()
    {
        base.Update();
        if (_shownKeys != ChestPurchase.GetKeyCount(_chest))
        {
            ShowPrice();
            KeysChanged?.Invoke();
        }
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (_mode != Mode.OpenAgain) // which hides while each chest opens
        {
            ForgetAnswer();
        }
    }

    private void ShowPrice()
    {
        _shownKeys = ChestPurchase.GetKeyCount(_chest);
        _maySpendDiamonds &= _shownKeys == 0;
        _indicator.Active = _shownKeys > 0 && _mode == Mode.Open;
        ShowsBalance = _shownKeys > 0 && _mode != Mode.OpenAll;
        if (_shownKeys > 0 || _mode == Mode.OpenAll)
        {
            SetCost(_chest.KeyCurrency, _mode == Mode.OpenAll ? ChestPurchase.GetOpenAllCount(_chest) : 1);
        }
        else
        {
            SetCost(CurrencyType.Diamond, _chest.PriceInDiamond);
        }

        Interactable = _mode == Mode.Open || _shownKeys > 0 || (_mode == Mode.OpenAgain && IsAffordable);
    }

    private void PurchaseChest()
    {
        if (_mode == Mode.OpenAll)
        {
            ChestPurchase.PurchaseAllWithKeys(_chest);
        }
        else if (_shownKeys > 0 || _maySpendDiamonds || AskForDiamonds())
        {
            ChestPurchase.TryPurchaseChest(_chest);
        }
    }

    private bool AskForDiamonds() => _maySpendDiamonds = UIManager.Instance.NotificationBoxController.Confirm(
        $"No key left. Tap again to open it for {_chest.PriceInDiamond} {CurrencyType.Diamond.InlineIcon()}.", this);

    private void GoToShop(CurrencyType missing)
    {
        UIManager.Instance.NotificationBoxController.DisplayMissing(missing, this);
        if (UIManager.Instance.Navigation.ActivePanel is not ShopPanel) // there, scrolling would carry the next chest away from the finger
        {
            HeroShortcuts.GoToShop()?.FocusOnDiamonds();
        }
    }
}
