namespace Game.Data;

/// <summary>
/// A currency whose balance is stored in <see cref="PlayerData"/>.
/// The balance is not clamped, so callers check <see cref="IsAffordable"/> before spending.
/// </summary>
public abstract class Currency(PlayerData playerData, CurrencyType currencyType, NavigationState? feature)
{
    protected PlayerData PlayerData { get; } = playerData;

    public float IncomeMultiplier { get; protected set; } = 1;

    /// <summary>The argument is the delta, or the new balance after <see cref="SetCurrency"/>.</summary>
    public event Action<float>? OnCurrencyChanged;

    public event Action<float>? OnCurrencySpent;

    public event Action<float>? OnCurrencyCollect;

    public CurrencyType CurrencyType { get; } = currencyType;

    /// <summary>Name of the inline icon used in rich text.</summary>
    public string SpriteName { get; internal set; } = "";

    public float CollectedAmountInLevel { get; protected set; }

    /// <summary>True while the currency's feature is locked. The currency can still be earned and spent.</summary>
    public virtual bool IsFeatureLocked => feature is { } state && FeatureUnlockRemoteConfig.Current.IsNavigationStateLocked(state);

    /// <returns>The amount added, including the income multiplier.</returns>
    public float IncreaseCurrency(float amount, bool isCollectedInLevel)
    {
        float added = amount * IncomeMultiplier;
        IncreaseCurrencyNonMultiplier(added, isCollectedInLevel);
        return added;
    }

    public virtual void IncreaseCurrencyNonMultiplier(float amount, bool isCollectedInLevel)
    {
        if (isCollectedInLevel)
        {
            CollectedAmountInLevel += MathF.Max(amount, 0);
        }

        Add(amount);
        OnCurrencyChanged?.Invoke(amount);
    }

    public virtual void DecreaseCurrency(float amount)
    {
        Add(-amount);
        OnCurrencyChanged?.Invoke(-amount);
    }

    public void SetCurrency(float amount)
    {
        SetAmount(amount);
        OnCurrencyChanged?.Invoke(amount);
    }

    public abstract float GetCurrency();

    public bool IsAffordable(float price) => price <= GetCurrency();

    /// <summary>Does nothing by default; only coins and diamonds override this.</summary>
    public virtual void IncreaseIncomeMultiplier(float value)
    {
    }

    public void ResetCollectedAmountInLevel() => CollectedAmountInLevel = 0;

    /// <param name="idleCurrencyType">The currency that pays for the era's upgrades; the income upgrade applies to it.</param>
    public virtual void ResetIncomeMultiplier(CurrencyType idleCurrencyType) => IncomeMultiplier = 1;

    /// <summary>Makes displays refresh after the saved game was changed directly.</summary>
    internal void ReportChange(float amount = 0) => OnCurrencyChanged?.Invoke(amount);

    protected void ReportSpending(float amount) => OnCurrencySpent?.Invoke(amount);

    protected void ReportCollection(float amount) => OnCurrencyCollect?.Invoke(amount);

    protected virtual void Add(float amount) => SetAmount(GetCurrency() + amount);

    protected abstract void SetAmount(float amount);
}
