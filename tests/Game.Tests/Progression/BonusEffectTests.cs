using Engine;
using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Hero;
using Game.Levels;
using Game.Mine;
using Game.Pets;
using Game.Player;
using Game.Progression;
using Game.Screens;
using Game.Tools;
using Game.Ui;

namespace Game.Tests.Progression;

/// <summary>Gains every card, ability and talent in a running game, and measures the change where the stat acts.</summary>
public sealed class BonusEffectTests
{
    private const int Trials = 300, AbilityLevel = 8;

    /// <summary>Each probe is scaled so that it rises by the bonus that the player is shown.</summary>
    private static readonly Dictionary<StatType, Probe> _probes = new()
    {
        [StatType.Damage] = new(static game => Shooter(game).BaseDamage, IsRelative: true),
        [StatType.CrowdDamageMultiplier] = new(static game => Shooter(game).BaseDamage, IsRelative: true),
        [StatType.FireRate] = new(static game => game.Crowd.CrowdStatsController.FireRate, IsRelative: true),
        [StatType.Range] = new(static game => game.Crowd.CrowdStatsController.Range, IsRelative: true),
        [StatType.CriticalHitChance] = new(static game => Shooter(game).Stats.CriticalHitChance),
        [StatType.CriticalHitDamageMultiplier] = new(static game => Shooter(game).Stats.CriticalHitMultiplier),
        [StatType.DoubleShotChance] = new(static game => Frequency(() => Shooter(game).GetShotCount() == 2), Tolerance: 0.5f),
        [StatType.TripleShotChance] = new(static game => Frequency(() => Shooter(game).GetShotCount() == 3), Tolerance: 0.5f),
        [StatType.AddWarrior] = new(static game => game.Crowd.Warriors.Count),
        [StatType.WarriorUpgrade] = new(static game => game.Crowd.Warriors[0].Level),
        [StatType.Income] = new(static _ => CurrencyType.Coin.Receive(1, GameMode.MainGame, CurrencyActionSource.InLevel)),
        [StatType.IdlePriceDiscount] = new(static _ => -UIManager.Instance.IdlePanel.UpgradeButtons[0].Price, IsRelative: true, Tolerance: 0.03f),
        [StatType.HexagonWeakeningPercentage] = new(static game => -game.Find<Hexagon>().HexHealth, IsRelative: true),
        [StatType.CapacityIncrease] = new(static game => game.Find<TimeMachineManager>().Progress),
        [StatType.WarriorCloneChance] = new(static game => Frequency(() => Clones(game)), Tolerance: 0.5f),
        [StatType.DiamondDropEnemyChance] = new(static game => Frequency(() => EnemyDropsDiamond(game)), Tolerance: 0.8f),
        [StatType.DiamondDoubleDropChance] = new(static game => Frequency(() => BlockDropsTwoDiamonds(game)), Tolerance: 0.5f),
        [StatType.ChampionDamageMultiplier] = new(static game =>
            game.Crowd.GetChampions()[0].WarriorShooterController.BaseDamage / game.Crowd.CrowdStatsController.GetChampionDamageForEra()),
        [StatType.ChampionSkillDamageMultiplier] = new(static game => game.Crowd.GetChampions()[0].GetCalculatedStat(StatType.ChampionSkillDamageMultiplier)),
        [StatType.HeroDamageMultiplier] = new(static game => game.Crowd.Heroes[0].WarriorShooterController.BaseDamage, IsRelative: true),
        [StatType.PetDamageMultiplier] = new(static game => game.Crowd.Pets[0].Damage / game.Crowd.Pets[0].GetBaseDamage()),
        [StatType.WarriorUpgradeMaxLevel] = new(static _ => UIManager.Instance.IdlePanel.UpgradeButtons.OfType<EvolveUpgradeButton>().Single().MaxLevel / 3f),
        [StatType.PickaxeLimit] = new(static _ => MineManager.Instance.MineCellEffectorsController.GetPickaxeLimit()),
        [StatType.BattleDamageMultiplier] = new(static _ => DamageIn(GameMode.Battle)),
        [StatType.DungeonDamageMultiplier] = new(static _ => DamageIn(GameMode.Dungeon)),
        [StatType.TowerDamageMultiplier] = new(static _ => DamageIn(GameMode.Tower)),
    };

    [Theory]
    [InlineData("cards")]
    [InlineData("abilities")]
    [InlineData("talents")]
    public void EveryBonusChangesTheGameByTheAmountShown(string feature)
    {
        using var game = TestGame.Start(timeline: 2, remote: feature == "abilities" ? AbilityPages.AbilitiesOn : null, save: static save =>
        {
            ChampionSaves.Own(save, ChampionType.Viking, 1, 0);
            save.HeroesData.UnlockHero();
            save.PlayerData.fireRateLevel = 20; // prices are whole coins, so only a dear upgrade shows its discount well
        });
        PlayerShootingSettings.Current.MaxFireRate = PlayerShootingSettings.Current.MaxRange = 100; // or a limit would hide a bonus
        PetsManager.Instance.SaveController.ForceUnlockPetDebug(PetType.Jellyfish);
        PetsManager.Instance.EquipPet(PetType.Jellyfish, 0);
        game.WaitUntil(() => game.Crowd.Pets.Count > 0);
        var bonuses = feature switch { "cards" => Cards(), "abilities" => Abilities(), _ => Talents() };

        // Warrior levels and clones come last, because they would disturb the other probes.
        var ordered = bonuses.OrderBy(static bonus => bonus.Stat is StatType.WarriorUpgrade or StatType.WarriorCloneChance).ToList();
        var baselines = ordered.Select(static bonus => bonus.Stat).Distinct()
            .ToDictionary(static stat => stat, stat => _probes[stat].IsRelative ? MathF.Abs(_probes[stat].Measure(game)) : 1);
        Assert.Equal(2, Shooter(game).Stats.CriticalHitMultiplier);

        Assert.All(ordered, bonus =>
        {
            var probe = _probes[bonus.Stat];
            float before = probe.Measure(game);
            bonus.Gain();
            float change = (probe.Measure(game) - before) / baselines[bonus.Stat];
            Assert.True(MathF.Abs(change - bonus.Value) <= bonus.Value * probe.Tolerance, $"{bonus.Name}: {bonus.Stat} changed by {change}, not {bonus.Value}");
        });
    }

    private static IEnumerable<Bonus> Cards() => CardConfig.Current.CardDatas.Select(static card => new Bonus(card.CardName, card.StatType, card.Values[^1], () =>
    {
        var cards = CardManager.Instance;
        cards.CollectCard(card);
        while (cards.SaveController.GetCardLevel(card) < card.Values.Count)
        {
            cards.CollectCard(card);
            cards.TryToUpgrade(card);
        }
    }));

    private static IEnumerable<Bonus> Abilities() => AbilitySystemConfig.Current.AbilityConfigs.Select(static ability =>
        new Bonus(ability.Name, ability.StatType, ability.GetValue(AbilityLevel), () =>
        {
            AbilityManager.Instance.UnlockAbility(ability);
            Enumerable.Repeat(ability, AbilityLevel).ToList().ForEach(static same => AbilityManager.Instance.PurchaseAbility(same));
        }));

    private static IEnumerable<Bonus> Talents() => TalentManager.Instance.Talents.Select(static talent =>
        new Bonus(talent.Config.TalentName, talent.Config.StatType, talent.Config.GetLevelEffectValue(1), () =>
        {
            TalentManager.Instance.ResearchController.TryStartResearch(talent.Key, 1);
            TalentManager.Instance.SpeedUpResearch(talent, 1);
            TalentManager.Instance.ResearchController.TryStartResearch(talent.Key, 1);
            TalentManager.Instance.SpeedUpResearch(talent, 1);
        }));

    private static WarriorShooterController Shooter(TestGame game) => game.Crowd.Warriors[0].WarriorShooterController;

    private static float Frequency(Func<bool> trial) => Enumerable.Range(0, Trials).Count(_ => trial()) / (float)Trials;

    private static float DamageIn(GameMode mode) => StatsCalculator.Instance.GetGameModeDamageMultiplier(mode, StatSourceFlag.CrowdOnly);

    private static bool Clones(TestGame game) =>
        game.Crowd.TrySpawnCloneWarrior(game.Crowd.Warriors[0], GameplayRuntimeConfig.CurrentEra.WarriorTypeData.GetWarriorType(0)) != null;

    private static bool EnemyDropsDiamond(TestGame game) =>
        DiamondsFrom(game, game.Spawn<Enemy>(new EnemySpawnData { EnemyLevel = 1, EnemyHealth = 1 }).FindInTree<EnemyWarrior>()!) == 1;

    private static bool BlockDropsTwoDiamonds(TestGame game)
    {
        var block = game.Level.Add(new Hexagon());
        block.Init(health: 1, reward: 0, layerIndex: 0, Color.White, edge: 0);
        block.EnableDiamond();
        return DiamondsFrom(game, block) == 2;
    }

    private static float DiamondsFrom(TestGame game, IHittable target)
    {
        float before = game.Balance(CurrencyType.Diamond);
        target.Hit(HitInfo.Lethal(null));
        return game.Balance(CurrencyType.Diamond) - before;
    }

    /// <param name="IsRelative">True if the bonus is a fraction of the value measured without any bonus.</param>
    /// <param name="Tolerance">A fraction of the bonus; wide for chances, which are sampled.</param>
    private sealed record Probe(Func<TestGame, float> Measure, bool IsRelative = false, float Tolerance = 0.01f);

    private sealed record Bonus(string Name, StatType Stat, float Value, Action Gain);
}
