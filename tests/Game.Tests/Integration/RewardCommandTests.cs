/*
 * Runs the reward commands behind the ad placements without showing a video, and compares each
 * response with what the player really gets. Commands come from the "ads/" tables or from the
 * level-end multiplier config, so a changed amount in the data fails here. Each test gets its own
 * game with a started economy, and the offers are initialised after that.
 */
using Engine;
using Game.App;
using Game.Data;
using Game.Integration;
using Game.Levels;
using Game.Offers;
using Game.Player;

namespace Game.Tests.Integration;

/// <summary>The rewards of each rewarded-ad placement.</summary>
public sealed class RewardCommandTests : IDisposable
{
    private readonly TestGame _game = TestGame.WithoutBoot();
    private readonly VaskDB _save;

    public RewardCommandTests()
    {
        Ombrelux.Init();
        _save = _game.StartEconomy();
        OfferManager.Instance.Init();
    }

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("add_diamond", RewardType.Diamond, 100, CurrencyType.Diamond)]
    [InlineData("battle_ticket", RewardType.BattleTicket, 1, CurrencyType.BattleTicket)]
    [InlineData("dungeon_ticket", RewardType.DungeonTicket, 1, CurrencyType.DungeonTicket)]
    [InlineData("tower_ticket", RewardType.TowerTicket, 1, CurrencyType.TowerTicket)]
    [InlineData("add_pickaxe", RewardType.Pickaxe, 5, CurrencyType.Pickaxe)]
    [InlineData("add_drill", RewardType.Drill, 1, CurrencyType.Drill)]
    [InlineData("add_dynamite", RewardType.Dynamite, 1, CurrencyType.Dynamite)]
    [InlineData("pet_pack", RewardType.PetEgg, 3, CurrencyType.PetEgg)]
    [InlineData("pet_pack", RewardType.PetFood, 100, CurrencyType.PetFood)]
    [InlineData("pet_pack", RewardType.PetBuildToken, 15, CurrencyType.PetBuildToken)]
    public void CurrencyPlacementsGrantTheAdvertisedAmount(string placement, RewardType type, float amount, CurrencyType currency)
    {
        _save.LevelData.timelineIndex = 5;
        _save.LevelData.eraIndex = 5; // all features are open
        // The balance is read first, so the check holds whatever amount a new save starts with.
        float before = CurrencyManager.Instance.GetCurrencyAmount(currency);
        // A placement can hold several commands, as pet_pack does with eggs, food and build
        // tokens. Single picks the one of the wanted type and throws if it is missing or listed
        // twice.
        var command = Tables.Get<RWAdSource>("ads/" + placement).RWCommands.ConvertAll(static config => config.GetCommand(null)!).Single(command => command.RewardType == type);
        Assert.Equal((type, amount), (command.RewardType, command.Amount));
        Assert.Equal(new RwCommandResponse(RwAdType.Reward, type, amount), command.Execute());
        Assert.Equal(before + amount, CurrencyManager.Instance.GetCurrencyAmount(currency));
    }

    /// <summary>
    /// The level has already paid the base amount, so a multiplier of 3 on 120 adds only 120 * (3 -
    /// 1) = 240. Pet food is not multiplied, so it pays 0.
    /// </summary>
    [Theory]
    [InlineData(CurrencyType.Coin, 240)]
    [InlineData(CurrencyType.Diamond, 240)]
    [InlineData(CurrencyType.PetFood, 0)]
    public void TheLevelEndMultiplierDoesNotPayTheBaseAmountTwice(CurrencyType currency, float paid)
    {
        var config = RwSourcesContainer.Current.MultiplyCurrency.GetCommandConfig<RwMultiplyCurrencyCommandConfig>();
        config.multiplier = 3;
        config.SetDynamicFields(currency, 120);
        var response = config.GetCommand(null).Execute();
        Assert.Equal((RwAdType.LevelEndMultiplier, paid), (response.RwAdType, response.Amount));
        // Adding both balances also catches a payment into the wrong one or into both; it relies
        // on each starting at 0.
        Assert.Equal(paid, _save.PlayerData.money + _save.PlayerData.Diamond);
    }

    [Fact]
    public void EggAndWarriorPlacementsApplyTheirEffects()
    {
        _save.PetsData.IsPetMonthlyCardActive = true;
        // The monthly card doubles the pack's 3 eggs to 6, and the analytics event must carry the
        // doubled count.
        Assert.Equal(6, Execute("pet_pack").Amount);
        Assert.Equal(("egg_claimed", "6", "RW"), (SentEvent.Last().Name, SentEvent.Last().Values["egg_count"], SentEvent.Last().Values["source"]));

        int warriors = 0;
        // No level runs here, so the extra warriors are seen only through this event. The response
        // itself names no reward and an amount of 0.
        CrowdController.OnIncreaseWarriorCount += count => warriors += count;
        Assert.Equal(new(RwAdType.InLevelUpgrade, RewardType.None, 0), Execute("add_warrior"));
        Assert.Equal(3, warriors);
    }

    /// <summary>
    /// Only the first command's response is returned, which for pet_pack is the one for the eggs.
    /// </summary>
    private static RwCommandResponse Execute(string placement) => new RWAdCommandExecutor().Execute(Tables.Get<RWAdSource>("ads/" + placement), null)[0];
}
