using System.Diagnostics.CodeAnalysis;
using Engine;
using Game.Core;

namespace Game.Data;

/// <summary>Applies every balance change and raises it on the currency event bus.</summary>
public sealed class CurrencyManager : Singleton<CurrencyManager>
{
    private static readonly HostEvent<Action<CurrencyType>> _balanceChanged = new();

    private Dictionary<CurrencyType, Currency> _currencies = [];
    private Func<CurrencyType> _idleCurrencyType = static () => CurrencyType.Coin;

    /// <summary>Raised after any balance has changed.</summary>
    public static event Action<CurrencyType> OnBalanceChanged { add => _balanceChanged.Add(value); remove => _balanceChanged.Remove(value); }

    /// <summary>The UI answers by letting the amount fly to its counter.</summary>
    public event Action<CollectedCurrency>? OnCurrencyCollected;

    /// <summary>Exposed for icons and per-currency events.</summary>
    public IReadOnlyDictionary<CurrencyType, Currency> Currencies => _currencies;

    /// <param name="idleCurrencyType">Returns the currency that pays for the current era's upgrades.</param>
    public void Init(Func<CurrencyType> idleCurrencyType)
    {
        _idleCurrencyType = idleCurrencyType;
        _currencies = CurrencyRegistry.Create(PlayerData.Current);
        foreach (var currency in _currencies.Values)
        {
            currency.OnCurrencyChanged += _ => _balanceChanged.Listeners?.Invoke(currency.CurrencyType);
        }

        StatsCalculator.OnStatChange += StatsChanged;
        EventChannels.LevelStarted.OnValueChanged += OnLevelStarted;
    }

    /// <summary>Raises the event before the balance changes, with the unmultiplied amount.</summary>
    /// <returns>The amount added, including the income multiplier.</returns>
    public float IncreaseCurrency(CurrencyOperationData operationData)
    {
        if (!TryGet(operationData.CurrencyType, out var currency))
        {
            return 0;
        }

        Raise(CurrencyAction.Increase, operationData);
        return currency.IncreaseCurrency(operationData.Value, operationData.IsCollectedInLevel);
    }

    public void IncreaseCurrencyNonMultiplier(CurrencyOperationData operationData)
    {
        if (TryGet(operationData.CurrencyType, out var currency))
        {
            currency.IncreaseCurrencyNonMultiplier(operationData.Value, operationData.IsCollectedInLevel);
            Raise(CurrencyAction.Increase, operationData);
        }
    }

    /// <summary>Check <see cref="IsAffordable"/> first; the balance can go negative.</summary>
    public void DecreaseCurrency(CurrencyOperationData operationData)
    {
        if (TryGet(operationData.CurrencyType, out var currency))
        {
            currency.DecreaseCurrency(operationData.Value);
            Raise(CurrencyAction.Decrease, operationData);
        }
    }

    public void SetCurrency(CurrencyOperationData operationData)
    {
        if (TryGet(operationData.CurrencyType, out var currency))
        {
            currency.SetCurrency(operationData.Value);
            Raise(CurrencyAction.Set, operationData);
        }
    }

    /// <summary>Shows where credited currency came from. Changes no balance.</summary>
    public void ShowCollected(CollectedCurrency collected) => OnCurrencyCollected?.Invoke(collected);

    public float GetCurrencyAmount(CurrencyType currencyType) => TryGet(currencyType, out var currency) ? currency.GetCurrency() : 0;

    public bool IsAffordable(CurrencyType currencyType, float val) => TryGet(currencyType, out var currency) && currency.IsAffordable(val);

    public float GetCollectedAmountInLevel(CurrencyType currencyType) =>
        _currencies.TryGetValue(currencyType, out var currency) ? currency.CollectedAmountInLevel : 0;

    public bool IsCurrencyFeatureLocked(CurrencyType currencyType) =>
        _currencies.TryGetValue(currencyType, out var currency) && currency.IsFeatureLocked;

    /// <summary>Lasts until the next reset. Affects only coins and diamonds.</summary>
    public void IncreaseIncomeMultiplier(CurrencyType currencyType, float val)
    {
        if (TryGet(currencyType, out var currency))
        {
            currency.IncreaseIncomeMultiplier(val);
        }
    }

    /// <summary>Resets the multipliers using the current era's upgrade currency.</summary>
    public void ResetIncomeMultipliers() => ResetIncomeMultipliers(_idleCurrencyType());

    public void ResetIncomeMultipliers(CurrencyType idleCurrencyType)
    {
        foreach (var currency in _currencies.Values)
        {
            currency.ResetIncomeMultiplier(idleCurrencyType);
        }
    }

    /// <summary>Makes balance displays refresh after the saved game was changed directly.</summary>
    public void RefreshBalances()
    {
        foreach (var currency in _currencies.Values)
        {
            currency.ReportChange();
        }
    }

    private void OnLevelStarted()
    {
        ResetIncomeMultipliers();
        foreach (var currency in _currencies.Values)
        {
            currency.ResetCollectedAmountInLevel();
        }
    }

    private void StatsChanged(StatChangeParams statChangeParams)
    {
        if (statChangeParams.StatType == StatType.Income)
        {
            ResetIncomeMultipliers();
        }
    }

    private void Raise(CurrencyAction action, CurrencyOperationData operationData) =>
        EventBusManager.Raise(new CurrencyEventContext(operationData.GameMode, action, operationData));

    private bool TryGet(CurrencyType currencyType, [NotNullWhen(true)] out Currency? currency)
    {
        if (_currencies.TryGetValue(currencyType, out currency))
        {
            return true;
        }

        Log.Write($"{currencyType} doesn't have a related currency");
        return false;
    }
}
