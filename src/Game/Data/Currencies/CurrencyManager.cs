/*
 * Finds the Currency object for a type and passes gains, payments, overwrites and queries on to
 * it, announcing balance changes on the event bus. Init must come first, since it builds the
 * currencies over the saved PlayerData, hooks the level and stat events and fetches the bus.
 * Income multipliers are reset when a level is constructed or started and when the income stat
 * changes. A type without a currency changes nothing and raises nothing.
 */
using Engine;

namespace Game;

/// <summary>Every change of a currency goes through here and is told on the currency bus.</summary>
public sealed class CurrencyManager : Singleton<CurrencyManager>
{
    private Dictionary<CurrencyType, Currency> _currencies = [];
    private EventBus<CurrencyEventContext> _currentContextEventBus = null!;

    /// <summary>To read icons and to listen to one currency.</summary>
    public IReadOnlyDictionary<CurrencyType, Currency> Currencies => _currencies;

    public void Init()
    {
        // Run this after DataManager.Init, which loads the saved game and clears its cached
        // sections; the currencies work on the PlayerData found here.
        _currencies = CurrencyRegistry.Create(DataManager.Instance.GetSaveableData<PlayerData>());
        // Handlers are added and not removed here, so a second Init would make them run twice per
        // event.
        StatsCalculator.OnStatChange += StatsChanged;
        EventChannels.LevelStarted.OnValueChanged += OnLevelStarted;
        LevelManager.OnLevelConstructed += ResetIncomeMultipliers;
        _currentContextEventBus = EventBusManager.Instance.GetEventBus<CurrencyEventContext>();
    }

    /// <summary>Listeners hear of it before the amount changes, and with the value before the multiplier.</summary>
    /// <returns>What was added after the multiplier.</returns>
    public float IncreaseCurrency(CurrencyOperationData operationData)
    {
        if (!TryGet(operationData.CurrencyType, out var currency))
        {
            return 0;
        }

        Raise(CurrencyAction.Increase, operationData);
        return currency.IncreaseCurrency(operationData.Value, operationData.IsCollectedInLevel);
    }

    /// <summary>
    /// The balance changes before the event is raised, so a listener that reads it sees the new
    /// amount, unlike in IncreaseCurrency.
    /// </summary>
    public void IncreaseCurrencyNonMultiplier(CurrencyOperationData operationData)
    {
        if (TryGet(operationData.CurrencyType, out var currency))
        {
            currency.IncreaseCurrencyNonMultiplier(operationData.Value, operationData.IsCollectedInLevel);
            Raise(CurrencyAction.Increase, operationData);
        }
    }

    /// <summary>Ask <see cref="IsAffordable"/> first: this pays whatever it costs.</summary>
    public void DecreaseCurrency(CurrencyOperationData operationData)
    {
        if (TryGet(operationData.CurrencyType, out var currency))
        {
            // The event carries the cost as passed, and only the action tells the direction:
            // paying 30 sends Decrease with Value 30.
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

    public float GetCurrencyAmount(CurrencyType currencyType) => TryGet(currencyType, out var currency) ? currency.GetCurrency() : 0;

    /// <summary>
    /// A type without a currency is not affordable, even at price 0.
    /// </summary>
    public bool IsAffordable(CurrencyType currencyType, float val) => TryGet(currencyType, out var currency) && currency.IsAffordable(val);

    /// <summary>
    /// Looks in the dictionary directly, so an unknown type gives 0 without the log line that
    /// TryGet writes.
    /// </summary>
    public float GetCollectedAmountInLevel(CurrencyType currencyType) =>
        _currencies.TryGetValue(currencyType, out var currency) ? currency.CollectedAmountInLevel : 0;

    /// <summary>
    /// False also covers an unknown type, so it doesn't prove that the currency exists.
    /// </summary>
    public bool IsCurrencyFeatureLocked(CurrencyType currencyType) =>
        _currencies.TryGetValue(currencyType, out var currency) && currency.IsFeatureLocked;

    /// <summary>Until the next reset. Only coins and diamonds react.</summary>
    public void IncreaseIncomeMultiplier(CurrencyType currencyType, float val)
    {
        if (TryGet(currencyType, out var currency))
        {
            currency.IncreaseIncomeMultiplier(val);
        }
    }

    /// <summary>For the current era's upgrades.</summary>
    public void ResetIncomeMultipliers() => ResetIncomeMultipliers(GameplayRuntimeConfig.Instance.CurrentEra.IdleCurrencyType);

    /// <summary>
    /// A reset need not end at 1: KeyCurrency ignores the idle type and takes 1 plus its stat, so a
    /// stat of 0.5 gives 1.5.
    /// </summary>
    public void ResetIncomeMultipliers(CurrencyType idleCurrencyType)
    {
        foreach (var currency in _currencies.Values)
        {
            currency.ResetIncomeMultiplier(idleCurrencyType);
        }
    }

    /// <summary>Balances were changed from outside the game: whoever shows one looks again.</summary>
    public void RefreshBalances()
    {
        foreach (var currency in _currencies.Values)
        {
            // Zero stands for no difference; this calls the currency's own listeners and sends
            // nothing on the bus.
            currency.OnCurrencyChanged?.Invoke(0);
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
            // The reset also ends boosts given by IncreaseIncomeMultiplier.
            ResetIncomeMultipliers();
        }
    }

    private void Raise(CurrencyAction action, CurrencyOperationData operationData) =>
        _currentContextEventBus.Raise(new CurrencyEventContext(operationData.GameMode, action, operationData));

    private bool TryGet(CurrencyType currencyType, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out Currency? currency)
    {
        if (_currencies.TryGetValue(currencyType, out currency))
        {
            return true;
        }

        Log.Write($"{currencyType} doesn't have a related currency");
        return false;
    }
}
