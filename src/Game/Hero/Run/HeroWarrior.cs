/*
 * Builds a crowd companion whose look comes from the equipped items and whose base stats come from
 * HeroData. Spawn creates and scales it, adds it to the crowd and then calls Init, which stores
 * the data, dresses the model, refreshes the stats and picks the starting animation. Weapon
 * changes come back from the visuals controller through Arm.
 */
using System.Numerics;
using Game.Data;
using Game.Player;

namespace Game.Hero;

/// <summary>The hero in the crowd: wears the equipped items, shoots with every stat source, and dies from any hit.</summary>
public sealed class HeroWarrior : EliteWarrior
{
    /// <summary>
    /// Null until Init sets it as its first step; fire rate, range and damage can't be calculated
    /// before that.
    /// </summary>
    private HeroData _heroData = null!;

    public HeroWarrior()
    {
        WarriorShooterController = new HeroShooterController(this);
        VisualsController = Add(new HeroVisualsController(WarriorVisualsController.View, Arm));
    }

    public HeroVisualsController VisualsController { get; }

    public override CompanionPlace Place => CompanionPlace.Middle;

    public override float Spacing => HeroManager.Instance.Config.HeroCrowdSpacingOffset;

    protected override StatSourceFlag StatSources => StatSourceFlag.All;

    /// <summary>
    /// Reads the first entry whatever the hero's level, so the list must not be empty.
    /// </summary>
    private HeroStats BaseStats => _heroData.StatsPerLevel[0];

    /// <summary>Puts the hero into a crowd.</summary>
    public static void Spawn(CrowdController crowd, HeroConfig config)
    {
        var hero = new HeroWarrior { LocalScale = new Vector3(config.HeroScale) };
        // Offsets the scale set above, so that radius times scale stays the same: at scale 1.25 a
        // radius of 0.5 becomes 0.4, and 0.4 * 1.25 is 0.5 again.
        hero._collider.Radius /= config.HeroScale;
        crowd.AddCompanion(crowd.Add(hero));
        crowd.UpdateFormation();
        hero.Init(config.GetHero(), crowd.Rules.SideStepSensitivity != null, crowd.IsStandingIdle);
    }

    public void Init(HeroData heroData, bool useSideStep, bool isIdle)
    {
        _heroData = heroData;
        VisualsController.RefreshAllItemSlots();
        RefreshStats();
        WarriorAnimationController.SetSideStep(useSideStep ? 1 : null);
        if (isIdle)
        {
            WarriorAnimationController.StartIdleAnimation();
            return;
        }

        WarriorAnimationController.StartRunningAnimation();
        StartAttackAnimation();
    }

    /// <summary>
    /// Both stat types of a pair give the same result, because the general and the hero bonus go
    /// into one Sum. Fire rate and range are capped by HeroData. Damage adds the era bonus before
    /// multiplying: base 10, era 5, a sum of 1.5 and a mode multiplier of 0.5 give 15 * 2 = 30.
    /// </summary>
    public override float GetCalculatedStat(StatType statType) => statType switch
    {
        StatType.FireRate or StatType.HeroFireRateMultiplier =>
            MathF.Min(_heroData.MaxFireRate, BaseStats.BaseFireRate * Sum(StatType.FireRate, StatType.HeroFireRateMultiplier)),
        StatType.Range or StatType.HeroRangeMultiplier => MathF.Min(_heroData.MaxRange, BaseStats.BaseRange * Sum(StatType.Range, StatType.HeroRangeMultiplier)),
        StatType.Damage or StatType.HeroDamageMultiplier => (BaseStats.BaseDamage + CrowdController.CrowdStatsController.GetHeroDamageForEra()) *
            (Sum(StatType.Damage, StatType.HeroDamageMultiplier) + GetGameModeDamageMultiplier()),
        StatType.CriticalHitChance or StatType.HeroCriticalHitChanceMultiplier => Sum(StatType.CriticalHitChance, StatType.HeroCriticalHitChanceMultiplier),
        StatType.CriticalHitDamageMultiplier or StatType.HeroCriticalHitDamageMultiplier =>
            Sum(StatType.CriticalHitDamageMultiplier, StatType.HeroCriticalHitDamageMultiplier),
        StatType.DoubleShotChance or StatType.HeroDoubleShotChance => Sum(StatType.DoubleShotChance, StatType.HeroDoubleShotChance),
        StatType.TripleShotChance or StatType.HeroTripleShotChance => Sum(StatType.TripleShotChance, StatType.HeroTripleShotChance),
        _ => base.GetCalculatedStat(statType),
    };

    /// <summary>
    /// Called by the visuals controller only when the weapon differs from the last one, which
    /// includes the first refresh with empty hands.
    /// </summary>
    private void Arm(HeroWeapon weapon)
    {
        WarriorVisualsController.SetModel(weapon.Body);
        WarriorVisualsController.SetWeaponDefinition(weapon.Definition, shouldPlayParticle: false);
    }
}
