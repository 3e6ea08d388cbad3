using Game.Core;
using Game.Data;
using Game.Hero;
using Game.Levels;
using Game.Player;
using Game.Ui;
using System.Numerics;
using Engine;

namespace Game.Hero;

/// <summary>The hero in the crowd: wears the equipped items, shoots with every stat source, and dies from any hit.</summary>
public sealed class HeroWarrior : EliteWarrior
{
    private HeroData _heroData = null!;
    private float _baseDamage;

    public HeroWarrior() => Outfit = Add(new HeroOutfit(WarriorVisualsController.View, Arm));

    public HeroOutfit Outfit { get; }

    private HeroStats BaseStats => _heroData.StatsPerLevel[0];

    /// <summary>Puts the hero into a crowd.</summary>
    public static void Spawn(CrowdController crowd, HeroConfig config)
    {
        var hero = new HeroWarrior { LocalScale = new Vector3(BodyScale * config.HeroScale) };
        hero._collider.Radius /= config.HeroScale;
        crowd.AddHero(hero, config.HeroCrowdSpacingOffset)
            .Init(config.GetHero(), crowd.CrowdStatsController.GetHeroDamageForEra(), crowd.Player.IsSideStep, crowd.IsStandingIdle);
    }

    public void Init(HeroData heroData, float extraCurrentEraWarriorDamage, bool useSideStep, bool isIdle)
    {
        _heroData = heroData;
        _baseDamage = BaseStats.BaseDamage + extraCurrentEraWarriorDamage;
        StatsCalculator.OnStatChange += StatsChanged;
        Outfit.RefreshAllItemSlots();
        RefreshStats();
        WarriorAnimationController.SetSideStep(useSideStep, 1);
        if (isIdle)
        {
            WarriorAnimationController.StartIdleAnimation();
            return;
        }

        WarriorAnimationController.StartRunningAnimation();
        WarriorAnimationController.StartAttackAnimation(startFromRandomFrame: false);
    }

    public float GetCalculatedStat(StatType statType) => statType switch
    {
        StatType.FireRate or StatType.HeroFireRateMultiplier =>
            MathF.Min(_heroData.MaxFireRate, BaseStats.BaseFireRate * Sum(StatType.FireRate, StatType.HeroFireRateMultiplier)),
        StatType.Range or StatType.HeroRangeMultiplier => MathF.Min(_heroData.MaxRange, BaseStats.BaseRange * Sum(StatType.Range, StatType.HeroRangeMultiplier)),
        StatType.Damage or StatType.HeroDamageMultiplier => _baseDamage * (Sum(StatType.Damage, StatType.HeroDamageMultiplier) + GetGameModeDamageMultiplier()),
        StatType.CriticalHitChance or StatType.HeroCriticalHitChanceMultiplier => Sum(StatType.CriticalHitChance, StatType.HeroCriticalHitChanceMultiplier),
        StatType.DoubleShotChance or StatType.HeroDoubleShotChance => Sum(StatType.DoubleShotChance, StatType.HeroDoubleShotChance),
        StatType.TripleShotChance or StatType.HeroTripleShotChance => Sum(StatType.TripleShotChance, StatType.HeroTripleShotChance),
        StatType.CriticalHitDamageMultiplier or StatType.HeroCriticalHitDamageMultiplier =>
            Sum(StatType.CriticalHitDamageMultiplier, StatType.HeroCriticalHitDamageMultiplier),
        _ => StatsCalculator.Instance.GetStat(statType, StatSourceFlag.All),
    };

    protected override WarriorShooterController CreateShooterController() => new HeroShooterController(this);

    protected override void OnKilled(HitInfo hitInfo) => CrowdController.RemoveWarriorFromHeroes(this);

    protected override void OnDestroyed() => StatsCalculator.OnStatChange -= StatsChanged;

    private static float Multiplier(StatType statType) => StatsCalculator.Instance.GetStatMultiplier(statType, StatSourceFlag.All);

    private static float Sum(StatType shared, StatType heroOnly) => Multiplier(shared) + Multiplier(heroOnly);

    private float GetGameModeDamageMultiplier() => CrowdController.GameMode switch
    {
        GameMode.Battle => Multiplier(StatType.BattleDamageMultiplier),
        GameMode.Dungeon => Multiplier(StatType.DungeonDamageMultiplier),
        GameMode.Tower => Multiplier(StatType.TowerDamageMultiplier),
        _ => 0,
    };

    private void Arm(HeroWeapon weapon)
    {
        WarriorVisualsController.SetModel(weapon.Body);
        WarriorVisualsController.SetWeaponDefinition(weapon.Definition, shouldPlayParticle: false);
    }

    private void StatsChanged(StatChangeParams change)
    {
        if ((change.StatSourceFlag & StatSourceFlag.All) != 0)
        {
            RefreshStats();
        }
    }

    private void RefreshStats()
    {
        var stats = new WarriorStats(
            GetCalculatedStat(StatType.Damage),
            0,
            GetCalculatedStat(StatType.Range),
            GetCalculatedStat(StatType.FireRate),
            GetCalculatedStat(StatType.DoubleShotChance),
            GetCalculatedStat(StatType.TripleShotChance),
            GetCalculatedStat(StatType.CriticalHitChance),
            GetCalculatedStat(StatType.CriticalHitDamageMultiplier),
            1);
        WarriorShooterController.Init(isPlayer: true, stats, this);
        WarriorAnimationController.SetAttackFireRate(stats.FireRate);
    }
}
