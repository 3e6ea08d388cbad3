using Game.App;
using Game.Data;

namespace Game.Tools;

/// <summary>What the player owns: every balance, including rewards that are owed, and a number for each kind of goods that grows with every purchase.</summary>
internal sealed class Ledger(VaskDB game)
{
    /// <summary>Makes a level worth more than the duplicates that it uses up.</summary>
    private const double LevelWeight = 1e5;

    private readonly Dictionary<CurrencyType, Currency> _currencies = CurrencyRegistry.Create(game.PlayerData);

    public static bool IsBalance(string name) => char.IsUpper(name[0]);

    /// <summary>Lists the entries that are higher in the second reading.</summary>
    public static List<string> Gains(Dictionary<string, double> from, Dictionary<string, double> to) =>
        [.. from.Keys.Where(name => to[name] - from[name] > (IsBalance(name) ? 1e-6 * from[name] : 0))]; // a float balance rounds what was owed

    public Dictionary<string, double> Read()
    {
        var entries = ReadGoods();
        entries.EnsureCapacity(entries.Count + _currencies.Count);
        foreach (var (type, currency) in _currencies)
        {
            entries[Enum.GetName(type)!] = currency.GetCurrency();
        }

        entries[nameof(CurrencyType.Coin)] += game.LevelData.UnclaimedCoins;
        entries[nameof(CurrencyType.Diamond)] += game.LevelData.UnclaimedDiamonds;
        game.LevelData.UnclaimedChallengeRewards?.ForEach(reward => entries[reward.CurrencyType.ToString()] += reward.Value);
        return entries;
    }

    private static double UpgradeLevels(PlayerData player) =>
        player.fireRateLevel + player.rangeLevel + player.incomeLevel + player.TimeMachineLevel + player.AddPeopleLevel + player.EvolveLevel;

    private Dictionary<string, double> ReadGoods()
    {
        var researches = game.TalentsData.ResearchSystemData.CurrentResearches;
        var mine = game.MineSystemPersistentData;
        return new()
        {
            ["levels"] = game.LevelData.globalLevelIndex,
            ["upgrades"] = UpgradeLevels(game.PlayerData),
            ["energy"] = game.EnergyData.EnergyAtLastResetDate,
            ["cards"] = game.CardData.CardSavedDatas.Sum(static card => card.Level * LevelWeight + card.CollectedCount),
            ["abilities"] = game.AbilityData.AbilityDatas.Sum(static ability => ability.Level + (int)ability.Status),
            ["levelled items"] = game.HeroesData.ItemInventory.Sum(static item => item.Level * LevelWeight + item.CollectedCount),
            ["rarity items"] = game.HeroesV2Data.ItemInventory.Sum(static item => item.ItemQualityDictionary.Values.Sum(static quality => quality.CollectedCount)),
            ["champions"] = game.ChampionsData.ChampionPersistentDatas.Sum(static champion => champion.IsUnlocked ? champion.Level : 0),
            ["champion slots"] = game.ChampionsData.SlotStates.Count(static slot => slot.Value),
            ["pets"] = game.PetsData.PetPersistentDatas.Sum(static pet => pet.Level + (int)pet.PetUnlockStatus),
            ["pet rolls"] = game.PetsData.TotalSpentPetBuildToken,
            ["talents"] = game.TalentsData.TalentPersistentDatas.Sum(static talent => talent.TalentLevel) + researches.Count,
            ["research speed"] = -researches.Sum(static research => (double)(research.EndTime.Ticks / TimeSpan.TicksPerSecond)),
            ["pass"] = game.TimelinePassData.Level * LevelWeight + game.TimelinePassData.Experience,
            ["mine"] = mine.TopRowIndex * LevelWeight - mine.MineGridData.MineCellDatas.Sum(static cell => cell.Health),
            ["blasts"] = mine.TotalDrillSpentCount + mine.TotalDynamiteSpentCount, // a booster may hit nothing
        };
    }
}
