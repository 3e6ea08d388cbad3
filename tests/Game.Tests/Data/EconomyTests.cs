/*
 * Exercises the currency manager, gifts patched into a saved game, feature unlocks, rewards and
 * seeded rarities against a started economy. The constructor starts that economy for each test and
 * keeps the loaded save, so tests can change amounts through the managers and compare them with
 * the stored data. The managers are reached through static instances, which is why the game has to
 * be started first and disposed after each test.
 */
using Engine;
using Game.App;
using Game.Core;
using Game.Data;
using Game.Integration;
using Newtonsoft.Json.Linq;

namespace Game.Tests.Data;

public sealed class EconomyTests : IDisposable
{
    private readonly TestGame _game = TestGame.WithoutBoot();
    private readonly VaskDB _save;

    public EconomyTests() => _save = _game.StartEconomy();

    private static CurrencyManager Currencies => CurrencyManager.Instance;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void EveryCurrencyKeepsItsOwnAmount()
    {
        float amount = 1;
        foreach (var type in Enum.GetValues<CurrencyType>().Where(type => type != CurrencyType.None))
        {
            // Amounts run 2, 3, 4 and so on, so two currencies sharing one field would show up as
            // a wrong amount in the second loop, which walks the types in the same order.
            Currencies.SetCurrency(Change(type, ++amount));
        }

        amount = 1;
        foreach (var type in Enum.GetValues<CurrencyType>().Where(type => type != CurrencyType.None))
        {
            Assert.Equal(++amount, Currencies.GetCurrencyAmount(type));
        }

        // Champion and pet currencies live in dictionaries, which must hold one entry for each
        // type with that word in its name.
        Assert.Equal((CountNamed("Champion"), CountNamed("Pet")), (_save.PlayerData.ChampionCurrencies.Count, _save.PlayerData.PetCurrencies.Count));
        Assert.Equal(0, Currencies.GetCurrencyAmount(CurrencyType.None));
        Assert.Single(_game.LogLines, line => line == "None doesn't have a related currency");

        static int CountNamed(string owner) => Enum.GetNames<CurrencyType>().Count(name => name.Contains(owner));
    }

    [Fact]
    public void ACurrencyThatNoClassStandsForIsRefused() =>
        Assert.Throws<ArgumentOutOfRangeException>(() => CurrencyRegistry.Create((CurrencyType)999, _save.PlayerData));

    [Fact]
    public void CurrencyEventsFireBeforeAMultipliedIncreaseAndAfterOtherChanges()
    {
        var received = new List<(CurrencyAction, float Value, float Balance)>();
        // The balance is read inside the listener, so the list records whether an event came
        // before or after the change.
        EventBusManager.Listen<CurrencyEventContext>(
            context => received.Add((context.CurrencyAction, context.CurrencyOperationData.Value, _save.PlayerData.Diamond)));
        Currencies.IncreaseIncomeMultiplier(CurrencyType.Diamond, 0.5f);
        Assert.Equal(15, Currencies.IncreaseCurrency(Change(CurrencyType.Diamond, 10)));
        Currencies.IncreaseCurrencyNonMultiplier(Change(CurrencyType.Diamond, 10));
        Currencies.DecreaseCurrency(Change(CurrencyType.Diamond, 5));
        Currencies.SetCurrency(Change(CurrencyType.Diamond, 40));
        // With the multiplier at 1.5, the increase of 10 adds 15, but its event carries the plain
        // 10 and still sees balance 0. The later events see 15 + 10 = 25, then 20, then 40.
        Assert.Equal(
            [(CurrencyAction.Increase, 10, 0), (CurrencyAction.Increase, 10, 25), (CurrencyAction.Decrease, 5, 20), (CurrencyAction.Set, 40, 40)],
            received);
        // 15 + 10 = 25: spending and setting leave the collected diamonds alone.
        Assert.Equal(25, Currencies.GetCollectedAmountInLevel(CurrencyType.Diamond));
        EventChannels.LevelStarted.Invoke();
        Assert.Equal(0, Currencies.GetCollectedAmountInLevel(CurrencyType.Diamond));
        // A new level also ends the multiplier, so 10 adds just 10.
        Assert.Equal(10, Currencies.IncreaseCurrency(Change(CurrencyType.Diamond, 10)));
    }

    [Fact]
    public void TokensTruncateAndKeysAndEggsFollowTheirOwnSpendingRules()
    {
        Currencies.IncreaseCurrency(Change(CurrencyType.IdleUpgradeToken, 2.7f));
        Currencies.DecreaseCurrency(Change(CurrencyType.IdleUpgradeToken, 0.5f));
        // Each change is cut to a whole number first: 2.7 adds 2 and 0.5 takes 0. Cutting the
        // result of 2 - 0.5 instead would give 1.
        Assert.Equal(2, _save.PlayerData.idleUpgradeToken);

        Currencies.DecreaseCurrency(Change(CurrencyType.CommonKey, 3));
        Currencies.DecreaseCurrency(Change(CurrencyType.RareKey, 3));
        // Spending lowers the collected amount for common keys but not for rare ones.
        Assert.Equal((-3, 0), (Currencies.GetCollectedAmountInLevel(CurrencyType.CommonKey), Currencies.GetCollectedAmountInLevel(CurrencyType.RareKey)));

        float change = 0;
        Currencies.Currencies[CurrencyType.BatPetEgg].OnCurrencyChanged += amount => change = amount;
        Currencies.DecreaseCurrency(Change(CurrencyType.BatPetEgg, 1));
        Assert.Equal(-1, change);
        // Spending an egg reports -1 to the listener but creates no entry in the dictionary.
        Assert.Empty(_save.PlayerData.PetCurrencies);
    }

    [Fact]
    public void AGiftReachesPropertiesToo()
    {
        var saved = new Saved();
        SavedGamePatcher.Apply(saved, new KV { key = "Amount", value = 3 });
        SavedGamePatcher.Apply(saved, new KV { key = "Double", value = 1 }); // refused, since it can't be set
        // The gift is added to what is there, 2 + 3, rather than replacing it.
        Assert.Equal(5, saved.Amount);
    }

    [Fact]
    public void ACurrencyMapReplacedByAGiftTakesEffectImmediately()
    {
        SavedGamePatcher.Apply(_save, new KV { key = "PlayerData/PetCurrencies", value = new JObject { ["PetFood"] = 7 } });
        Currencies.IncreaseCurrency(Change(CurrencyType.PetFood, 1));
        // The gift swaps the whole dictionary. A currency still holding the old one would add its
        // 1 there, and the save would stay at 7.
        Assert.Equal((8, 8), (Currencies.GetCurrencyAmount(CurrencyType.PetFood), _save.PlayerData.PetCurrencies[CurrencyType.PetFood]));
    }

    /// <summary>
    /// The save counts from 0 and the table from 1, so indexes 0, 1, 0 are timeline 1, era 2, level
    /// 1. That equals the hero's unlock level, which still counts as locked; era index 2 is past
    /// it. The timeline outweighs the rest: the tower is locked at 0, 9, 9 and open at 1, 0, 0. The
    /// entry named Hme must neither lock Home nor spoil the hero's entry.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0, NavigationState.Hero, true)]
    [InlineData(0, 1, 0, NavigationState.Home, false)]
    [InlineData(0, 2, 0, NavigationState.Hero, false)]
    [InlineData(0, 9, 9, NavigationState.Tower, true)]
    [InlineData(1, 0, 0, NavigationState.Tower, false)]
    public void FeaturesUnlockStrictlyAfterTheirUnlockLevel(int timeline, int era, int level, NavigationState state, bool isLocked)
    {
        // Overrides the hero's unlock level; the other features keep the table's values.
        RemoteConfig.Init(
            """{"tag":"A","data":{"keys":["feature_unlock_config"],"values":["{\"UnlockNavigationPanelLevels\":[""" +
            """{\"NavigationStateName\":\"Hero\",\"TimeLineEra\":{\"Timeline\":1,\"Era\":2,\"Level\":1}},""" +
            """{\"NavigationStateName\":\"Hme\",\"TimeLineEra\":{\"Timeline\":9,\"Era\":9,\"Level\":9}}]}"]}}""");
        // The economy already started in the constructor, so the table has to be initialised again
        // to take in the override.
        FeatureUnlockRemoteConfig.Current.Init();
        _save.LevelData.timelineIndex = timeline;
        _save.LevelData.eraIndex = era;
        _save.LevelData.currentLevelIndex = level;
        Assert.Equal(isLocked, FeatureUnlockRemoteConfig.Current.IsNavigationStateLocked(state));
    }

    /// <summary>
    /// Energy of 2.9 is granted and reported as 2. The drill balance is 3 after a reward of 2
    /// because the new game already holds one.
    /// </summary>
    [Theory]
    [InlineData(RewardType.Energy, 2.9f, RewardType.Energy, 2, 0)]
    [InlineData(RewardType.Diamond, 50, RewardType.Diamond, 50, 50)]
    [InlineData(RewardType.ChampionShard, 4, RewardType.VikingChampionShard, 4, 4)]
    [InlineData(RewardType.TalentTicket1, 3, RewardType.TalentTicket1, 3, 3)]
    [InlineData(RewardType.Drill, 2, RewardType.Drill, 2, 3)]
    [InlineData(RewardType.PetEgg, 6, RewardType.PetEgg, 6, 6)]
    public void RewardsGrantTheAmountTheyReport(RewardType reward, float amount, RewardType shown, float shownAmount, float balance)
    {
        // In this era a plain ChampionShard is granted and reported as the Viking shard, so the
        // era is set before the command is created.
        _save.LevelData.eraIndex = 1;
        var command = new RewardFactory(EnergyManager.Instance.EnergyController, RewardSource.MineFund).CreateRewardCommand(new(reward, amount));
        Assert.Equal((shown, shownAmount, RewardSource.MineFund), command.Execute());
        // The balance is looked up for the reward that was reported, not the one requested. Energy
        // has no currency and counts as 0 here; the next line checks it, 15 + 2 = 17.
        Assert.Equal(balance, shown.AsCurrencyType() is var type and not CurrencyType.None ? Currencies.GetCurrencyAmount(type) : 0);
        Assert.Equal(reward == RewardType.Energy ? 17 : 15, _save.EnergyData.EnergyAtLastResetDate);
    }

    [Theory]
    [InlineData(RewardType.None, "Reward type is None!")]
    [InlineData(RewardType.Coin, "Reward type is unidentified!")]
    [InlineData((RewardType)50, "Reward type is unidentified!")]
    public void UnsupportedRewardTypesThrow(RewardType reward, string message) => Assert.Equal(
        message,
        Assert.Throws<InvalidOperationException>(
            () => new RewardFactory(EnergyManager.Instance.EnergyController, RewardSource.IAPItem).CreateRewardCommand(new(reward, 1))).Message);

    [Fact]
    public void SeededRaritiesAreDeterministicAndFollowTheWeights()
    {
        var cards = Tables.Get<RaritySet>("rarities/cards");
        var first = Enumerable.Range(0, 2000).Select(cards.GetRandomRarity).ToList();
        // Drawing from the shared generator in between shows that a seeded rarity doesn't depend
        // on its state.
        Rng.Shared.NextFloat();
        Assert.Equal(first[1234], cards.GetRandomRarity(1234));
        // The seeds are fixed, 0 to 1999, so the count is the same in each run; the range allows a
        // share of 55 to 65 percent.
        Assert.InRange(first.Count(rarity => rarity.Quality == RarityQuality.Common), 1100, 1300);
        Assert.Equal(3, first.Take(3).Distinct().Count()); // so that a new player's first cards are never the same
        Assert.Equal(RarityQuality.Unidentified, RarityUtils.GetRandomRarityQuality([]));
        var noOdds = new List<WeightedRarityQuality> { new() { RarityQuality = RarityQuality.Rare }, new() { RarityQuality = RarityQuality.Epic } };
        // Without any weights the first entry is chosen.
        Assert.Equal(RarityQuality.Rare, RarityUtils.GetRandomRarityQuality(noOdds));
    }

    private static CurrencyOperationData Change(CurrencyType type, float value) => new(type, value, GameMode.MainGame, CurrencyActionSource.InLevel);

    private sealed class Saved
    {
        public int Amount { get; set; } = 2;

        public int Double => 2 * Amount;
    }
}
