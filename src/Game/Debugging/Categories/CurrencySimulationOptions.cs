/*
 * Debug options that give or reset currencies. The methods with a fixed amount stand alone, while
 * AddCoin and the AddTargetCurrency methods read a property that has to be set beforehand.
 */
using Game.Data;

namespace Game.Debugging;

public sealed class CurrencySimulationOptions() : VaskOptions("Currency", OptionPriority.MainFeatureSortPriority)
{
    /// <summary>
    /// Covers just these three currencies; keys and tickets keep their amounts.
    /// </summary>
    public void ResetAllCurrency() => ResetCurrencies(CurrencyType.Coin, CurrencyType.Diamond, CurrencyType.IdleUpgradeToken);

    /// <summary>
    /// The amount that AddCoin adds, not a balance to be set: with the default of 100, calling it
    /// twice adds 200.
    /// </summary>
    [NumberRange(1, 10_000_000)]
    public int SetCoin { get; set; } = 100;

    public void AddCoin() => AddCurrency(CurrencyType.Coin, SetCoin);

    public void Add1MCoin() => AddCurrency(CurrencyType.Coin, 1_000_000);

    /// <summary>Adds 50,000, despite the name.</summary>
    public void Add5KCoin() => AddCurrency(CurrencyType.Coin, 50_000);

    public void Add100Coin() => AddCurrency(CurrencyType.Coin, 100);

    public void Add100Diamond() => AddCurrency(CurrencyType.Diamond, 100);

    public void Add1KDiamond() => AddCurrency(CurrencyType.Diamond, 1000);

    public void Add500KDiamond() => AddCurrency(CurrencyType.Diamond, 500_000);

    public void Add1MDiamond() => AddCurrency(CurrencyType.Diamond, 1_000_000);

    public void AddCommonKey() => AddCurrency(CurrencyType.CommonKey, 1);

    public void AddRareKey() => AddCurrency(CurrencyType.RareKey, 1);

    public void AddBattleTicket() => AddCurrency(CurrencyType.BattleTicket, 1);

    public void AddDungeonTicket() => AddCurrency(CurrencyType.DungeonTicket, 1);

    /// <summary>
    /// Read at each call by the three methods below. It starts as None, so choose a currency first.
    /// </summary>
    public CurrencyType CurrencyType { get; set; } = CurrencyType.None;

    public void AddTargetCurrency() => AddCurrency(CurrencyType, 1);

    public void AddTargetCurrency100() => AddCurrency(CurrencyType, 100);

    public void AddTargetCurrency10000() => AddCurrency(CurrencyType, 10_000);
}
