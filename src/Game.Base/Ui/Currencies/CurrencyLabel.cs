/*
 * Shows the balance of one currency in a CurrencyLabelView, less the amount that the currency UI
 * controller withholds. Setup chooses the currency and hides the label, Init shows it unless it is
 * locked, and Exit hides it again. Between Init and Exit, each balance change of that currency
 * refreshes the value.
 */
using System.Numerics;
using Engine;
using Game.Data;

namespace Game.Ui;

/// <summary>Shows the player's balance of a currency and follows its changes.</summary>
public sealed class CurrencyLabel : Element
{
    private CurrencyType _currencyType;

    public CurrencyLabel() => Add(View);

    public CurrencyLabelView View { get; } = new();

    public bool IsActive { get; private set; }

    /// <summary>True if the currency does not exist, or if its feature is still locked and none of it is owned.</summary>
    public bool IsLocked => Currency is not { } currency || (currency.IsFeatureLocked && currency.GetCurrency() <= 0);

    private Currency? Currency => CurrencyManager.Instance.Currencies.GetValueOrDefault(_currencyType);

    public void Setup(CurrencyType currencyType, bool isRightSide, Action<CurrencyLabelView, Label, float>? formatter)
    {
        _currencyType = currencyType;
        View.Setup(currencyType, isRightSide, formatter);
        Active = false;
    }

    /// <summary>
    /// Calling this while active only refreshes the value. A locked label stays hidden and ignores
    /// balance changes, so Init must be called again after the unlock.
    /// </summary>
    public void Init()
    {
        if (!IsLocked && !IsActive)
        {
            Active = IsActive = true;
        }

        RefreshValue();
    }

    public void Exit()
    {
        if (IsActive)
        {
            View.CompletePunchTween();
            Active = IsActive = false;
        }
    }

    public void RefreshValue()
    {
        // A currency that does not exist counts as 0. A balance of 50 with 80 withheld shows 0,
        // not -30.
        float amount = MathF.Max(0, (Currency?.GetCurrency() ?? 0) - UIManager.Instance.CurrencyUIController.GetWithheldAmount(_currencyType));
        View.SetValue(amount);
        // These two are hidden by scale, which leaves Active and IsActive set, so the next balance
        // change can show them again.
        if (_currencyType is CurrencyType.IdleUpgradeToken or CurrencyType.CardPack)
        {
            LocalScale = MathF.Abs(amount) < 1e-6f ? Vector3.Zero : Vector3.One; // hidden while the balance is zero
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // The event is static and would keep a destroyed label alive, so OnDestroyed has to
        // unsubscribe.
        CurrencyManager.OnBalanceChanged += BalanceChanged;
    }

    protected override void OnDestroyed()
    {
        CurrencyManager.OnBalanceChanged -= BalanceChanged;
        base.OnDestroyed();
    }

    private void BalanceChanged(CurrencyType currency)
    {
        if (IsActive && currency == _currencyType)
        {
            RefreshValue();
        }
    }
}
