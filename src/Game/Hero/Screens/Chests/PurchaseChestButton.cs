using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Opens one chest for a key or diamonds, or as many as there are keys. Follows the key balance while it is shown.</summary>
public sealed class PurchaseChestButton : Kit.Button
{
    private readonly Kit.NotificationDot _indicator = new();
    private readonly bool _opensAll;
    private ChestData? _chest;
    private int _shownKeys = -1;

    public PurchaseChestButton(bool opensAll = false)
        : base(opensAll ? UIColor.Orange : UIColor.Green, size: 48)
    {
        (_opensAll, Caption, Clicked) = (opensAll, opensAll ? "OPEN ALL" : "OPEN", PurchaseChest);
        Add(_indicator);
    }

    public Action? KeysChanged { get; set; }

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
        _indicator.Active = _shownKeys > 0 && !_opensAll;
        Text = _shownKeys > 0 || _opensAll
            ? $"{BalanceFormatter.Format(_shownKeys)}/{(_opensAll ? ChestPurchase.GetOpenAllCount(_chest!) : 1)} {_chest!.KeyCurrency.InlineIcon()}"
            : $"{_chest!.PriceInDiamond} {CurrencyType.Diamond.InlineIcon()}";
    }

    private void PurchaseChest()
    {
        if (_opensAll)
        {
            ChestPurchase.PurchaseAllWithKeys(_chest!);
        }
        else if (!ChestPurchase.TryPurchaseChest(_chest!))
        {
            ShopPanel.RequireDiamonds(_chest!.PriceInDiamond);
        }
    }
}
