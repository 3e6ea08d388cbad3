using Game.App;
using Game.Data;

namespace Game.Tools;

/// <summary>What the player owns: every balance, including rewards that are owed, and its <see cref="IOwnedGoods"/>.</summary>
internal sealed class Ledger(VaskDB game)
{
    /// <summary>Makes a level worth more than the duplicates that it uses up.</summary>
    public const double LevelWeight = 1e5;

    private static readonly List<IOwnedGoods> _goods = Discovery.CreateAll<IOwnedGoods>();

    private readonly Dictionary<CurrencyType, Currency> _currencies = CurrencyRegistry.Create(game.PlayerData);

    public static bool IsBalance(string name) => char.IsUpper(name[0]);

    /// <summary>Lists the entries that are higher in the second reading.</summary>
    public static List<string> Gains(Dictionary<string, double> from, Dictionary<string, double> to) =>
        [.. from.Keys.Where(name => to[name] - from[name] > (IsBalance(name) ? 1e-6 * from[name] : 0))]; // a float balance rounds what was owed

    public Dictionary<string, double> Read()
    {
        var entries = _goods.SelectMany(goods => goods.Read(game)).ToDictionary();
        foreach (var (type, currency) in _currencies)
        {
            entries[Enum.GetName(type)!] = currency.GetCurrency();
        }

        entries[nameof(CurrencyType.Coin)] += game.LevelData.UnclaimedCoins;
        entries[nameof(CurrencyType.Diamond)] += game.LevelData.UnclaimedDiamonds;
        game.LevelData.UnclaimedChallengeRewards?.ForEach(reward => entries[reward.CurrencyType.ToString()] += reward.Value);
        return entries;
    }
}
