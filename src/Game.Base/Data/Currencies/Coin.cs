namespace Game.Data;

public sealed class Coin(PlayerData playerData)
    : FieldBackedCurrency(playerData, CurrencyType.Coin, null, static data => ref data.money)
{
    public override void IncreaseIncomeMultiplier(float value) => IncomeMultiplier += value;

    public override void ResetIncomeMultiplier(CurrencyType idleCurrencyType)
    {
        var stats = StatsCalculator.Instance;
        IncomeMultiplier = idleCurrencyType == CurrencyType ? stats.ApplyBlessing(StatType.Income, stats.GetStat(StatType.Income, StatSourceFlag.All), StatSourceFlag.All) : 1;
    }
}
