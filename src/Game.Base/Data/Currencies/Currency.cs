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

/// <summary>Returns a reference to the <see cref="PlayerData"/> field that holds a balance.</summary>
public delegate ref float AmountAccessor(PlayerData playerData);

/// <summary>A currency stored in its own <see cref="PlayerData"/> field.</summary>
public class FieldBackedCurrency(PlayerData playerData, CurrencyType currencyType, NavigationState? feature, AmountAccessor accessor)
    : Currency(playerData, currencyType, feature)
{
    public override float GetCurrency() => accessor(PlayerData);

    protected override void SetAmount(float amount) => accessor(PlayerData) = amount;
}

/// <summary>A currency stored in a dictionary shared with related currencies.</summary>
public sealed class DictionaryBackedCurrency(
    PlayerData playerData, CurrencyType currencyType, NavigationState feature, Func<PlayerData, Dictionary<CurrencyType, float>> map)
    : Currency(playerData, currencyType, feature)
{
    // Not cached: a gift or a reset can replace the dictionary.
    private Dictionary<CurrencyType, float> Amounts => map(PlayerData);

    public override float GetCurrency() => Amounts.GetValueOrDefault(CurrencyType);

    /// <summary>Spending a currency that was never owned does not create an entry.</summary>
    public override void DecreaseCurrency(float amount)
    {
        if (Amounts.ContainsKey(CurrencyType))
        {
            base.DecreaseCurrency(amount);
        }
        else
        {
            ReportChange(-amount);
        }
    }

    protected override void SetAmount(float amount) => Amounts[CurrencyType] = amount;
}

public sealed class Coin(PlayerData playerData)
    : FieldBackedCurrency(playerData, CurrencyType.Coin, null, static data => ref data.money)
{
    public override void IncreaseIncomeMultiplier(float value) => IncomeMultiplier += value;

    public override void ResetIncomeMultiplier(CurrencyType idleCurrencyType) =>
        IncomeMultiplier = idleCurrencyType == CurrencyType ? StatsCalculator.Instance.GetStat(StatType.Income, StatSourceFlag.All) : 1;
}

public sealed class Diamond(PlayerData playerData)
    : FieldBackedCurrency(playerData, CurrencyType.Diamond, null, static data => ref data.Diamond)
{
    /// <summary>Diamonds are locked during the first era.</summary>
    public override bool IsFeatureLocked =>
        LevelData.Current is { timelineIndex: 0, eraIndex: 0 };

    public override void IncreaseCurrencyNonMultiplier(float amount, bool isCollectedInLevel)
    {
        base.IncreaseCurrencyNonMultiplier(amount, isCollectedInLevel);
        ReportCollection(amount);
    }

    public override void DecreaseCurrency(float amount)
    {
        base.DecreaseCurrency(amount);
        ReportSpending(amount);
    }

    public override void IncreaseIncomeMultiplier(float value) => IncomeMultiplier += value;

    public override void ResetIncomeMultiplier(CurrencyType idleCurrencyType)
    {
        var stats = StatsCalculator.Instance;
        float income = idleCurrencyType == CurrencyType ? stats.GetBaseStat(StatType.Income) : 1;
        IncomeMultiplier = income * (1 + stats.GetStatMultiplier(StatType.DiamondMultiplier, StatSourceFlag.All));
    }
}

/// <summary>An integer currency: fractional amounts are truncated.</summary>
public sealed class IdleUpgradeToken(PlayerData playerData) : Currency(playerData, CurrencyType.IdleUpgradeToken, null)
{
    public override float GetCurrency() => PlayerData.idleUpgradeToken;

    protected override void Add(float amount) => PlayerData.idleUpgradeToken += (int)amount;

    protected override void SetAmount(float amount) => PlayerData.idleUpgradeToken = (int)amount;
}

/// <summary>Chest keys. Spending common keys also reduces the amount collected in the level.</summary>
public sealed class KeyCurrency(PlayerData playerData, CurrencyType currencyType, AmountAccessor accessor)
    : FieldBackedCurrency(playerData, currencyType, NavigationState.Hero, accessor)
{
    public override void DecreaseCurrency(float amount)
    {
        if (CurrencyType == CurrencyType.CommonKey)
        {
            CollectedAmountInLevel -= amount;
        }

        base.DecreaseCurrency(amount);
    }

    public override void ResetIncomeMultiplier(CurrencyType idleCurrencyType) =>
        IncomeMultiplier = 1 + StatsCalculator.Instance.GetStatMultiplier(StatType.KeyMultiplier, StatSourceFlag.All);
}

/// <summary>A mine tool. Raises <see cref="Currency.OnCurrencySpent"/> on each use.</summary>
public sealed class MineToolCurrency(PlayerData playerData, CurrencyType currencyType, AmountAccessor accessor)
    : FieldBackedCurrency(playerData, currencyType, NavigationState.Talents, accessor)
{
    public override void DecreaseCurrency(float amount)
    {
        base.DecreaseCurrency(amount);
        ReportSpending(amount);
    }
}
