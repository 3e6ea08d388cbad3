/*
 * Checks that a price and what it buys reach the saved game together. Each entry of _rules holds a
 * currency, a purchase and a measure of the goods; one shared test buys, restarts the game as
 * after a kill, and compares both numbers. The other tests cover refused upgrades, merges and
 * grants that throw. The delegates look up the current managers when they run, so a TestGame has
 * to be started first.
 */
using Engine;
using Game.Champions;
using Game.Data;
using Game.Hero;
using Game.Levels;
using Game.Pets;
using Game.Player;
using Game.Tools;

namespace Game.Tests.Data;

/// <summary>Rules that the player pays for, called as a screen calls them, and nothing else.</summary>
public sealed class PaidRuleTests
{
    private static readonly Dictionary<string, (CurrencyType Price, Func<bool> Buy, Func<float> Goods)> _rules = new()
    {
        ["summon pets"] = (
            CurrencyType.PetEgg,
            static () => Pets.SaveController.TryCollectPet(out _, new(CurrencyType.PetEgg, 10), 10),
            static () => Pets.SaveController.GetSummonQualityXp()),
        ["build pets"] = (CurrencyType.PetBuildToken, static () => Pets.BuildController.TryRerollPetBuild(), static () => Pets.BuildController.GetTotalPetsBuildStats().Count),
        ["buy an upgrade"] = (CurrencyType.Coin, static () => UpgradeFireRate(price: 1).Execute(), static () => PlayerData.Current.fireRateLevel),
        ["unlock a champion"] = (
            CurrencyType.ChampionUnlockToken,
            static () => Champions.TryUnlockChampion(ChampionType.Ninja, 5, 0),
            static () => Champions.GetUnlockedChampions().Count),
    };

    public static TheoryData<string> Rules => [.. _rules.Keys];

    private static PetsManager Pets => PetsManager.Instance;

    private static ChampionsSaveController Champions => ChampionsManager.Instance.SaveController;

    [Theory]
    [MemberData(nameof(Rules))]
    public void APaymentIsSavedTogetherWithItsGoods(string name)
    {
        using var game = TestGame.StartLate();
        // The last explicit save. After the restart, only what the purchase itself caused to be
        // written can come back.
        DataManager.Instance.Save();
        var (price, buy, goods) = _rules[name];
        var before = (price.Balance(), goods());

        Assert.True(buy());
        var bought = (price.Balance(), goods());
        game.RestartAfterKill();

        // Without this check, a purchase that changed nothing would pass the comparison below.
        Assert.True(bought.Item1 < before.Item1 && bought.Item2 > before.Item2);
        Assert.Equal(bought, (price.Balance(), goods()));
    }

    [Fact]
    public void AnUpgradeIsRefusedWithoutMoneyAndAtItsHighestLevel()
    {
        using var game = TestGame.Start(save: static data => data.PlayerData.money = 100);
        Assert.False(UpgradeFireRate(price: 101).Execute());
        // The next level is int.MaxValue, the highest that does not overflow. The price of 1 is
        // affordable, so the refusal has to come from the level.
        PlayerData.Current.fireRateLevel = int.MaxValue - 1;
        Assert.False(UpgradeFireRate(price: 1).Execute());
        Assert.Equal(100, PlayerData.Current.money);
    }

    [Fact]
    public void AMergeIsSavedWithItsResult()
    {
        using var game = TestGame.Start(era: 3);
        var item = HeroItemConfig.Current.HeroItemsV2[0];
        HeroSaves.Collect(item, RarityQuality.Common, 3);
        // Saved with three Common copies before the merge, so Uncommon after the restart proves
        // that the merge was saved as well.
        DataManager.Instance.Save();

        Assert.True(HeroManager.Instance.ItemV2Controller.TryToMergeItem(new(item, RarityQuality.Common)));
        game.RestartAfterKill();

        Assert.Equal(RarityQuality.Uncommon, HeroManager.Instance.ItemV2SaveController.GetHighestUnlockedRarityQuality(item.ItemKey));
    }

    [Fact]
    public void AGrantIsWrittenAsAWholeEvenIfItFails()
    {
        var store = new MemoryStore();
        using var game = TestGame.Start(store: store);
        string? saved = store.Read("preferences.json");
        Assert.Throws<InvalidDataException>(() => RewardGranter.Grant(() =>
        {
            // The end of this inner grant and the explicit Save must both leave the file unchanged
            // while the outer grant is open. The 5 diamonds are still written when the exception
            // leaves the outer one.
            RewardGranter.Grant(() => game.PlayerData.Diamond += 5);
            DataManager.Instance.Save();
            Assert.Equal(saved, store.Read("preferences.json"));
            throw new InvalidDataException();
        }));
        game.RestartAfterKill();
        Assert.Equal(5, game.PlayerData.Diamond);
    }

    /// <summary>
    /// Reads the current level when called, so a test has to set fireRateLevel first.
    /// </summary>
    private static IdleUpgradeCommand UpgradeFireRate(float price) => new(
        PlayerData.Current.fireRateLevel + 1,
        GameplayRuntimeConfig.CurrentEra.IdlePanelData.Upgrades[UpgradeType.FireRate],
        price,
        CurrencyType.Coin);
}
