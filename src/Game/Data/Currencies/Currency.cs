namespace Game;

/// <summary>
/// A currency of the game. Its amount lives in the player's section of the saved game; nothing clamps it,
/// callers ask whether a price can be paid.
/// </summary>
public abstract class Currency(PlayerData playerData, CurrencyType currencyType, NavigationState? feature)
{
    protected PlayerData PlayerData { get; } = playerData;

    protected float IncomeMultiplier { get; set; } = 1;

    /// <summary>The change; after a set, the new amount.</summary>
    public Action<float>? OnCurrencyChanged { get; set; }

    public Action<float>? OnCurrencySpent { get; set; }

    public Action<float>? OnCurrencyCollect { get; set; }

    public CurrencyType CurrencyType { get; } = currencyType;

    /// <summary>The icon in texts.</summary>
    public string SpriteName { get; internal set; } = "";

    /// <summary>What was collected since the level began.</summary>
    public float CollectedAmountInLevel { get; protected set; }

    /// <summary>The player can't know it yet. It can be earned and spent all the same.</summary>
    public virtual bool IsFeatureLocked => feature is { } state && FeatureUnlockRemoteConfig.Current.IsNavigationStateLocked(state);

    /// <returns>What was added after the multiplier.</returns>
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
        Store(amount);
        OnCurrencyChanged?.Invoke(amount);
    }

    public abstract float GetCurrency();

    public bool IsAffordable(float price) => price <= GetCurrency();

    /// <summary>Only coins and diamonds earn more within a level.</summary>
    public virtual void IncreaseIncomeMultiplier(float value)
    {
    }

    public void ResetCollectedAmountInLevel() => CollectedAmountInLevel = 0;

    /// <param name="idleCurrencyType">What the era's upgrades cost: it profits from the income upgrade.</param>
    public virtual void ResetIncomeMultiplier(CurrencyType idleCurrencyType) => IncomeMultiplier = 1;

    protected virtual void Add(float amount) => Store(GetCurrency() + amount);

    protected abstract void Store(float amount);
}
