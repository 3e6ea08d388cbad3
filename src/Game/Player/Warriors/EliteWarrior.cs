using Engine;
using Game.Data;
using Game.Levels;

namespace Game.Player;

/// <summary>A crowd member with its own stats, such as the hero or a champion. It dies by the same rules as the crowd's warriors.</summary>
public abstract class EliteWarrior : WarriorBase, ICompanion
{
    protected EliteWarrior() => Layer = Layers.Crowd;

    public abstract CompanionPlace Place { get; }

    public abstract float Spacing { get; }

    public float Damage => WarriorShooterController.BaseDamage;

    protected override Effect DeathEffect => RunEffects.Current.EliteDied;

    /// <summary>The stat sources that count for this warrior.</summary>
    protected abstract StatSourceFlag StatSources { get; }

    /// <summary>Each kind starts at another point of the clip, so that the shots don't fall together.</summary>
    public override void StartAttackAnimation() => WarriorAnimationController.StartAttackAnimation(startFromRandomFrame: false);

    /// <summary>The current value of a stat that a shot depends on.</summary>
    public virtual float GetCalculatedStat(StatType statType) => StatsCalculator.Instance.GetStat(statType, StatSources) + GetOwnBonus(statType);

    public void RefreshStats()
    {
        var stats = new WarriorStats(
            GetCalculatedStat(StatType.Damage),
            GetCalculatedStat(StatType.Range),
            GetCalculatedStat(StatType.FireRate),
            GetCalculatedStat(StatType.DoubleShotChance),
            GetCalculatedStat(StatType.TripleShotChance),
            GetCalculatedStat(StatType.CriticalHitChance),
            GetCalculatedStat(StatType.CriticalHitDamageMultiplier),
            PlayerShotCount: 1);
        WarriorShooterController.Init(isPlayer: true, stats);
    }

    /// <summary>A bonus from outside the stat service.</summary>
    protected virtual float GetOwnBonus(StatType statType) => 0;

    protected float Multiplier(StatType statType) => StatsCalculator.Instance.GetStatMultiplier(statType, StatSources) + GetOwnBonus(statType);

    protected float Sum(StatType shared, StatType own) => Multiplier(shared) + Multiplier(own);

    protected float GetGameModeDamageMultiplier() => StatsCalculator.Instance.GetGameModeDamageMultiplier(CrowdController.Rules.GameMode, StatSources);

    protected override void OnCreated() => StatsCalculator.OnStatChange += StatsChanged;

    protected override void OnDestroyed() => StatsCalculator.OnStatChange -= StatsChanged;

    private void StatsChanged(StatChangeParams change)
    {
        if ((change.StatSourceFlag & StatSources) != 0)
        {
            RefreshStats();
        }
    }
}
