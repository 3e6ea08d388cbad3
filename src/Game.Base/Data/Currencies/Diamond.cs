namespace Game.Data;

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
