using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Opens one chest for a key or diamonds, or as many as there are keys. Follows the key balance while it is shown.</summary>
public sealed class PurchaseChestButton : Kit.Button
{
    private readonly Kit.NotificationDot _indicator = new();
    private readonly Mode _mode;
    private ChestData? _chest;
    private int _shownKeys = -1;

    public PurchaseChestButton(Mode mode = Mode.Open)
        : base(mode == Mode.OpenAll ? UIColor.Orange : UIColor.Green, size: 48)
    {
        _mode = mode;
        Caption = mode == Mode.OpenAll ? "OPEN ALL" : "OPEN";
        Clicked = PurchaseChest;
        Add(_indicator);
    }

    public enum Mode
    {
        /// <summary>Leads to the shop's diamonds if the chest is too expensive.</summary>
        Open,
        OpenAgain,
        OpenAll,
    }

    public Action? KeysChanged { get; set; }

    /// <summary>False to ignore clicks.</summary>
    public bool IsAvailable { get; set; } = true;

    public void Init(ChestData chest)
    {
        _chest = chest;
        RefreshButtonText();
    }

    protected override void Update()
    {
        base.Update();
        if (_chest != null && _shownKeys != ChestPurchase.GetKeyCount(_chest))
        {
            RefreshButtonText();
            KeysChanged?.Invoke();
        }
    }

    private void RefreshButtonText()
    {
        _shownKeys = ChestPurchase.GetKeyCount(_chest!);
        _indicator.Active = _shownKeys > 0 && _mode == Mode.Open;
        Interactable = _mode == Mode.Open || _shownKeys > 0 || (_mode == Mode.OpenAgain && ChestPurchase.IsAffordable(_chest!));
        Text = _shownKeys > 0 || _mode == Mode.OpenAll
            ? $"{_chest!.KeyCurrency.InlineIcon()} {BalanceFormatter.Format(_shownKeys)}/{(_mode == Mode.OpenAll ? ChestPurchase.GetOpenAllCount(_chest) : 1)}"
            : $"{CurrencyType.Diamond.InlineIcon()} {_chest!.PriceInDiamond}";
    }

    private void PurchaseChest()
    {
        if (!IsAvailable)
        {
            return;
        }

        Haptics.Tap();
        if (_mode == Mode.OpenAll)
        {
            ChestPurchase.PurchaseAllWithKeys(_chest!);
        }
        else if (!ChestPurchase.TryPurchaseChest(_chest!) && _mode == Mode.Open)
        {
            UIManager.Instance.NotificationBoxController.DisplayNotification($"Not enough {CurrencyType.Diamond.InlineIcon()} Diamonds!", this);
            HeroShortcuts.GoToShop()?.FocusOnDiamonds();
        }
    }
}
