using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;
using static Game.Player.PlayerRatingCalculator;

namespace Game.Player;

/// <summary>A crowd member with its own stats, such as the hero or a champion. It dies by the same rules as the crowd's warriors.</summary>
public abstract class EliteWarrior : WarriorBase, ICompanion
{
    private const float FlightSeconds = 0.8f;

    private static readonly Vector3 _flight = new(0, 0, 5), _tumble = new(-540, 0, 0);

    private bool _followsStats;

    protected EliteWarrior() => Layer = Layers.Crowd;

    public CrowdController CrowdController => (CrowdController)Parent!;

    public abstract string DisplayName { get; }

    public abstract CompanionPlace Place { get; }

    public abstract float Spacing { get; }

    public float Damage => WarriorShooterController.BaseDamage;

    public virtual float PowerFactor => 1;

    /// <summary>The stat sources that count for this warrior.</summary>
    protected abstract StatSourceFlag StatSources { get; }

    /// <summary>The stats that add to the shared chances for this kind of warrior only.</summary>
    protected abstract (StatType CriticalChance, StatType CriticalDamage, StatType DoubleShot, StatType TripleShot) OwnChances { get; }

    /// <summary>Each kind starts at another point of the clip, so that the shots don't fall together.</summary>
    public virtual void StartAttackAnimation() => WarriorAnimationController.StartAttackAnimation(startFromRandomFrame: false);

    /// <summary>The current value of a stat that a shot depends on.</summary>
    public virtual float GetCalculatedStat(StatType statType) => statType switch
    {
        StatType.Damage => GetDamage(default),
        _ when statType == StatType.CriticalHitChance || statType == OwnChances.CriticalChance => Sum(StatType.CriticalHitChance, OwnChances.CriticalChance),
        _ when statType == StatType.DoubleShotChance || statType == OwnChances.DoubleShot => Sum(StatType.DoubleShotChance, OwnChances.DoubleShot),
        _ when statType == StatType.TripleShotChance || statType == OwnChances.TripleShot => Sum(StatType.TripleShotChance, OwnChances.TripleShot),
        _ when statType == StatType.CriticalHitDamageMultiplier || statType == OwnChances.CriticalDamage => Sum(StatType.CriticalHitDamageMultiplier, OwnChances.CriticalDamage),
        _ => StatsCalculator.Instance.GetStat(statType, StatSources) + GetOwnBonus(statType),
    };

    public float GetDamagePerSecond(CompanionGrowth growth) => GetDps(
        GetCalculatedStat(StatType.FireRate),
        GetAverageShotsPerAttack(GetCalculatedStat(StatType.DoubleShotChance), GetCalculatedStat(StatType.TripleShotChance)),
        GetDamage(growth),
        GetCalculatedStat(StatType.CriticalHitChance),
        GetCalculatedStat(StatType.CriticalHitDamageMultiplier));

    public void RefreshDamage()
    {
        if (_followsStats)
        {
            WarriorShooterController.BaseDamage = GetCalculatedStat(StatType.Damage);
        }
    }

    public void RefreshStats()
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

    public override void Hit(HitInfo hitInfo)
    {
        if (!CrowdController.ShieldsCompanionsFrom(hitInfo.Source))
        {
            base.Hit(hitInfo);
        }
    }

    public override void Die(HitInfo hitInfo, bool playFeedback)
    {
        if (_isKilled || CrowdController.TrySaveLastWarrior())
        {
            return;
        }

        _isKilled = true;
        DisableCollider();
        WarriorAnimationController.StopAttackAnimation();
        WarriorAnimationController.StopMovementAnimation();
        KillTweens();
        OnKilled(hitInfo);
        if (playFeedback)
        {
            PlayDeathEffect();
            FeedbackManager.Instance.GenerateHaptic(HapticType.MediumImpact, isAvailableInAndroid: false);
            if (hitInfo.Source is not Hexagon && CrowdController.GetAliveWarriorCount() > 0) // at the wall everyone falls
            {
                ShowLoss();
            }
            else
            {
                WarriorVisualsController.DisableVisuals();
            }
        }
        else
        {
            Active = false;
        }
    }

    /// <summary>Of one shot.</summary>
    protected abstract float GetDamage(CompanionGrowth growth);

    /// <summary>Called once. Must take the warrior out of the crowd.</summary>
    protected abstract void OnKilled(HitInfo hitInfo);

    /// <summary>A bonus from outside the stat service.</summary>
    protected virtual float GetOwnBonus(StatType statType) => 0;

    protected float Multiplier(StatType statType) => StatsCalculator.Instance.GetStatMultiplier(statType, StatSources) + GetOwnBonus(statType);

    protected float Sum(StatType shared, StatType own) => Multiplier(shared) + Multiplier(own);

    /// <param name="own">The bonus for this kind of warrior.</param>
    protected float GetDamageMultiplier(StatType own, float levelBonus = 0)
    {
        var stats = StatsCalculator.Instance;
        float bonuses = Sum(StatType.Damage, own) + stats.GetGameModeDamageMultiplier(CrowdController.GameMode, StatSources) + levelBonus;
        return stats.ApplyBlessing(StatType.Damage, bonuses, StatSources);
    }

    /// <summary>Applies the stats now and after every change of their sources.</summary>
    protected void FollowStats()
    {
        StatsCalculator.OnStatChange -= StatsChanged;
        StatsCalculator.OnStatChange += StatsChanged;
        _followsStats = true;
        RefreshStats();
    }

    protected override void OnDestroyed() => StatsCalculator.OnStatChange -= StatsChanged;

    protected override void OnContact(Contact contact)
    {
        if (contact.Is<Hexagon>(out var hexagon) && !hexagon.IsKilled)
        {
            Die(HitInfo.Lethal(hexagon), playFeedback: true);
        }
    }

    /// <summary>The warrior is thrown out of the crowd, which runs on.</summary>
    private void ShowLoss()
    {
        var color = RunFloatingTexts.Loss.Color;
        RunFloatingTexts.ShowFallen(CrowdController.Player, DisplayName);
        GroundWave.Show(WorldPosition, 7, color);
        CrowdController.Highlight(color);
        RunSounds.Current.CompanionLost.Play();
        CameraManager.Shake(0.35f);
        WarriorVisualsController.KillHitScaleAnimation();
        RotateBy(_tumble, FlightSeconds);
        Sequence.Of(this)
            .Append(JumpTo(WorldPosition + _flight, 4, FlightSeconds))
            .OnCompleteWithTarget(static warrior => ((EliteWarrior)warrior).Active = false);
    }

    private void StatsChanged(StatChangeParams change)
    {
        if ((change.StatSourceFlag & StatSources) != 0)
        {
            RefreshStats();
        }
    }
}
