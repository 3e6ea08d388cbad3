namespace Game.Data;

/// <summary>Converts between reward and currency types by name, since their numeric values differ.</summary>
public static class RewardTypeUtils
{
    private static readonly Dictionary<CurrencyType, RewardType> _rewards = MapByName<CurrencyType, RewardType>();
    private static readonly Dictionary<RewardType, CurrencyType> _currencies = MapByName<RewardType, CurrencyType>();

    /// <summary>Returns None if the reward is not a currency.</summary>
    public static CurrencyType AsCurrencyType(this RewardType rewardType) => _currencies.GetValueOrDefault(rewardType, CurrencyType.None);

    /// <summary>Returns None if the currency has no matching reward type.</summary>
    public static RewardType AsRewardType(this CurrencyType currencyType) => _rewards.GetValueOrDefault(currencyType, RewardType.None);

    private static Dictionary<TFrom, TTo> MapByName<TFrom, TTo>()
        where TFrom : struct, Enum
        where TTo : struct, Enum
    {
        var pairs = new Dictionary<TFrom, TTo>();
        foreach (var from in Enum.GetValues<TFrom>())
        {
            if (Enum.TryParse(from.ToString(), out TTo to))
            {
                pairs.Add(from, to);
            }
        }

        return pairs;
    }
}
