/*
 * Checks the strength rating that PlayerRatingCalculator gives to the crowd, the champions and the
 * pets. Two theories call its pure helpers for shots and damage per second; the others set up
 * saved data and configs, then compare each rating with a product worked out by hand. The
 * constructor starts the economy and registers a stat source before it initialises the calculator.
 * Tests replace that source's dictionary between asserts, so the same singletons are asked again
 * with new bonuses.
 */
using Game.App;
using Game.Champions;
using Game.Data;
using Game.Levels;
using Game.Pets;
using Game.Player;

namespace Game.Tests.Integration;

public sealed class RatingTests : IDisposable
{
    private readonly TestGame _game = TestGame.WithoutBoot();
    private readonly VaskDB _save;
    private readonly Source _source = new();

    public RatingTests()
    {
        _save = _game.StartEconomy();
        // The calculator takes its bonuses from the registered controllers, so assigning
        // _source.Stats later is enough to change the next rating.
        StatsCalculator.Instance.RegisterStatController(_source);
        PlayerRatingCalculator.Instance.Init();
    }

    private static PlayerRatingCalculator Rating => PlayerRatingCalculator.Instance;

    private static List<WarriorType> Warriors => GameContent.Current.Timelines.GetEraByGlobalIndex(0, false).WarriorTypeData.WarriorTypes;

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// The chance of three shots is settled first and two shots share what is left: 0.5 * 3 + 0.5 *
    /// (0.5 * 2 + 0.5 * 1) = 2.25.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(1, 0, 2)]
    [InlineData(1, 1, 3)]
    [InlineData(0.5f, 0.5f, 2.25f)]
    public void TripleShotsTakePriorityOverDoubleShots(float twice, float thrice, float shots) =>
        Assert.Equal(shots, PlayerRatingCalculator.GetAverageShotsPerAttack(twice, thrice));

    /// <summary>
    /// Without criticals the result is 2 * 1 * 10 = 20. With a chance of 0.5 and a factor of 3 the
    /// average hit is 0.5 * 1 + 0.5 * 3 = 2 times as strong, hence 40.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 20)]
    [InlineData(0.5f, 3, 40)]
    public void DpsWeightsCriticalHitsByChance(float chance, float factor, float dps) =>
        Assert.Equal(dps, PlayerRatingCalculator.GetDps(2, 1, 10, chance, factor));

    /// <summary>
    /// Half levels round to the even neighbour, so 2.5 picks warrior 2 and 3.5 picks warrior 4. The
    /// 5 is one warrior plus four added, the 2 a fire rate of 1 plus 1.
    /// </summary>
    [Theory]
    [InlineData(2.5f, 2)]
    [InlineData(3.5f, 4)]
    public void RatingScalesWithWarriorCountAndLevel(float levels, int index)
    {
        Assert.Equal(Warriors[0].Damage, Rating.GetPlayerRating());
        _source.Stats = new() { [StatType.AddWarrior] = 4, [StatType.WarriorUpgrade] = levels, [StatType.FireRate] = 1 };
        Assert.Equal(5 * 2 * Warriors[index].Damage, Rating.GetPlayerRating(), 0.001f);
    }

    [Fact]
    public void ChampionsAndPetsContributeToTheRating()
    {
        var champions = ChampionsManager.Instance.Config;
        champions.Champions.Clear();
        champions.SkillsUnlockLevels = [2];
        champions.Champions.Add(new()
        {
            ChampionType = ChampionType.Ninja,
            ChampionGroup = ChampionGroup.Ancient,
            MaxFireRate = 1.5f,
            DamageMultiplierByLevel = [new(0, 100, 0.5f)],
            FireRateByLevel = [new(0, 100, 1)],
            SkillStrategies = [new PiercingSkillStrategy { Interval = 4, DamageMultiplier = 8 }],
        });
        // Ice is active but has no saved data here, so it must add nothing to the expected sums.
        _save.ChampionsData.ActiveChampions = new() { [0] = ChampionType.Ninja, [1] = ChampionType.Ice };
        var ninja = new ChampionPersistentData { ChampionType = ChampionType.Ninja, Level = 1 };
        _save.ChampionsData.ChampionPersistentDatas = [ninja];
        // The configured warrior level counts from 1, the list from 0.
        float damage = Warriors[champions.WarriorLevelToGetExtraDamageFromActiveEra - 1].Damage;
        // Level 1 gives a damage multiplier of 1 + 0.5 = 1.5; the second 1.5 is the fire rate at
        // its maximum.
        Assert.Equal(damage * 1.5f * 1.5f, PlayerRatingCalculator.GetChampionsRating(), 0.001f);

        ninja.Level = 2;
        // Level 2 raises the multiplier to 1 + 2 * 0.5 = 2 and unlocks the skill, which adds 8 / 4
        // = 2 to the capped fire rate.
        Assert.Equal(damage * 2 * (1.5f + 2), PlayerRatingCalculator.GetChampionsRating(), 0.001f);
        _save.ChampionsData.StatModifications = [StatModification.CreateStatModification(StatType.ChampionSkillCooldownMultiplier, 1.2f)];
        // A skill share of 20 is 8 / 0.4, so the interval of 4 shrinks to a tenth and no further.
        Assert.Equal(damage * 2 * (1.5f + 20), PlayerRatingCalculator.GetChampionsRating(), 0.001f); // the cooldown is clamped, or the rating would be infinite

        PetsManager.Instance.Config.PetConfigs.Insert(0, new() { PetType = PetType.Owl, PetStatData = new() { BaseFireRate = 0.5f, DamageMultiplierByLevel = [new(0, 100, 1)] } });
        _save.PetsData.ActivePets = new() { [0] = PetType.Owl };
        _save.PetsData.PetPersistentDatas = [new() { PetType = PetType.Owl, Level = 3 }];
        _source.Stats = new() { [StatType.CriticalHitChance] = 0.2f, [StatType.CriticalHitDamageMultiplier] = 6 };
        // At level 3 the multiplier is 1 + 3 * 1 = 4, and the pet fires 0.5 times a second.
        float pet = Warriors[PetsManager.Instance.Config.BaseStatsWarriorLevelFromActiveEra - 1].Damage * 4 * 0.5f;
        Assert.Equal(pet, PlayerRatingCalculator.GetPetsRating(), 0.001f); // critical hit bonuses from cards apply only to the crowd
        // The new dictionary dropped the earlier bonuses, leaving one basic warrior whose average
        // hit is 1 + 0.2 * (6 - 1) = 2 times its damage.
        Assert.Equal(Warriors[0].Damage * 2, Rating.GetEraWarriorsRating(), 0.001f);
    }

    private sealed class Source : BaseStatsController
    {
        public Dictionary<StatType, float> Stats { get; set; } = [];

        public override StatSourceFlag StatSourceFlag => StatSourceFlag.Card;

        /// <summary>
        /// A stat that is not in the dictionary counts as 0, so a test lists only the bonuses it
        /// needs.
        /// </summary>
        public override float GetStat(StatType statType) => Stats.GetValueOrDefault(statType);
    }
}
