namespace Game.Data;

public sealed class Coin(PlayerData playerData)
    : FieldBackedCurrency(playerData, CurrencyType.Coin, null, static data => ref data.money)
{
    public override void IncreaseIncomeMultiplier(float value) => IncomeMultiplier += value;

    public override void ResetIncomeMultiplier(CurrencyType idleCurrencyType) =>
        IncomeMultiplier = idleCurrencyType == CurrencyType ? StatsCalculator.Instance.GetStat(StatType.Income, StatSourceFlag.All) : 1;
}
