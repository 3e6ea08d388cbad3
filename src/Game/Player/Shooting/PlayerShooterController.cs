using Game.Core;
using Game.Data;
using static Game.Player.PlayerRatingCalculator;

namespace Game.Player;

/// <summary>Calculates the crowd's shooting stats from saved values, stat bonuses and the current run's gate upgrades.</summary>
public sealed class PlayerShooterController
{
    /// <summary>More would hide the road ahead of a large crowd, and its traps.</summary>
    private const float MaxDrawnShotsPerSecond = 50;

    private CrowdController _crowdController = null!;
    private StatSourceFlag _statSourceFlag;
    private float _fireRateIncreasedAmount;
    private float _rangeIncreasedAmount;
    private float _fireRateMultiplyAmount;
    private float _rangeMultiplyAmount;
    private float _drawnShots; // with the fraction of the next one

    public PlayerShootingSettings ShootingSettings { get; } = PlayerShootingSettings.Current;

    public float FireRate => MathF.Min(ShootingSettings.MaxFireRate, UncappedFireRate);

    /// <summary>Bullet lifetime in seconds.</summary>
    public float Range => MathF.Min(ShootingSettings.MaxRange, UncappedRange * MathF.Min(1, MaxInitialRange / InitialRange));

    /// <summary>True if more range would only add to the damage.</summary>
    public bool IsRangeAtMaximum => Range >= ShootingSettings.MaxRange;

    /// <summary>True if an upgrade of the range would only add to the damage.</summary>
    public bool IsInitialRangeAtMaximum => InitialRange >= MaxInitialRange;

    /// <summary>How far ahead of a warrior who runs after them his shots end, in metres.</summary>
    public float Reach => Range * (Bullet.Speed - _crowdController.Player.GetPlayerRunnerController().PlayerVerticalSpeed);

    public float DoubleShotChance => SumStats(StatType.DoubleShotChance, StatType.CrowdDoubleShotChance);

    public float TripleShotChance => SumStats(StatType.TripleShotChance, StatType.CrowdTripleShotChance);

    public float CriticalHitChance => SumStats(StatType.CriticalHitChance, StatType.CrowdCriticalHitChance);

    public float CriticalHitDamageMultiplier => SumStats(StatType.CriticalHitDamageMultiplier, StatType.CrowdCriticalHitDamageMultiplier);

    /// <summary>Includes the surplus that turns into damage.</summary>
    public float UncappedFireRate => MathF.Min(
        ShootingSettings.MaxEffectiveFireRate,
        GetScaledStat(StatType.FireRate, StatsCalculator.Instance.GetBaseStat(StatType.FireRate), _fireRateIncreasedAmount, _fireRateMultiplyAmount));

    /// <summary>Of the whole crowd, if every shot hits.</summary>
    public float DamagePerSecond => Stats.GetTotalDamage(_crowdController.ShotCount) * FireRate;

    /// <inheritdoc cref="UncappedFireRate"/>
    public float UncappedRange => MathF.Min(
        MathF.Max(ShootingSettings.MaxRange, InitialRange * ShootingSettings.MaxRange / MaxInitialRange),
        GetScaledStat(StatType.Range, PlayerData.Current.GetRangeInEra(), _rangeIncreasedAmount, _rangeMultiplyAmount));

    /// <summary>What gates have added to the run's initial fire rate: 0.1 for a tenth.</summary>
    public float FireRateGain { get; private set; }

    /// <inheritdoc cref="FireRateGain"/>
    public float RangeGain { get; private set; }

    /// <summary>The crowd's usual speed, in metres per second: what slows it down is soon over.</summary>
    private static float RunningSpeed => PlayerMovementSettings.Current.data.playerSpeed;

    /// <summary>The part of a distance that is left when a shot has crossed it, because the crowd runs after its shots.</summary>
    private static float ShotLead => 1 - RunningSpeed / Bullet.Speed;

    /// <summary>Of the run, before its gates and its finish line.</summary>
    private float InitialRange => GetScaledStat(StatType.Range, PlayerData.Current.GetRangeInEra(), increased: 0, multiplied: 0);

    /// <summary>Late players would set out with the furthest shots, and no gate would lengthen them any more.</summary>
    private float MaxInitialRange => _crowdController.GameMode == GameMode.MainGame ? ShootingSettings.MaxInitialRange : ShootingSettings.MaxRange;

    /// <summary>Of the crowd without its companions, and without double shots.</summary>
    private float BaseShotsPerSecond => _crowdController.Warriors.Count * _crowdController.ShotCount * FireRate;

    private CrowdStatsController Stats => _crowdController.CrowdStatsController;

    public void Setup(CrowdController crowdController, StatSourceFlag statSourceFlag) =>
        (_crowdController, _statSourceFlag) = (crowdController, statSourceFlag);

    public void Init() => RefreshAttributes();

    public void RefreshAttributes()
    {
        RefreshFireRate(_statSourceFlag);
        RefreshRange(_statSourceFlag);
    }

    // Each method ignores changes from stat sources that don't apply to the crowd.
    public void RefreshFireRate(StatSourceFlag source) => Refresh(source, static shooter =>
    {
        float fireRate = shooter.UncappedFireRate;
        shooter.Stats.SetFireRateBonus(
            surplus: MathF.Max(1, fireRate / shooter.ShootingSettings.MaxFireRate),
            gain: shooter._crowdController.GameMode == GameMode.MainGame
                ? fireRate / StatsCalculator.Instance.GetStatMultiplier(StatType.FireRate, shooter._statSourceFlag)
                : 1 + shooter.FireRateGain);
        shooter.Stats.RefreshCrowdFireRate(shooter.FireRate);
    });

    public void RefreshRange(StatSourceFlag source) => Refresh(source, static shooter =>
    {
        float initial = MathF.Min(shooter.InitialRange, shooter.MaxInitialRange); // the rest is worth as much damage as it would lengthen the shots
        float usual = shooter.ShootingSettings.UsualRange * StatsCalculator.Instance.GetStatMultiplier(StatType.Range, shooter._statSourceFlag);
        shooter.Stats.SetRangeBonus(
            damage: MathF.Max(1, shooter.UncappedRange / initial * MathF.Cbrt(initial / shooter.Range)), // twice the flight is worth a quarter more damage
            gain: shooter.UncappedRange / usual);
        shooter.Stats.RefreshCrowdRange(shooter.Range);
    });

    public void RefreshDamage(StatSourceFlag source) =>
        Refresh(source, static shooter => shooter.Stats.RefreshCrowdDamage());

    public void RefreshDoubleShotChance(StatSourceFlag source) =>
        Refresh(source, static shooter => shooter.Stats.RefreshDoubleShotChance(shooter.DoubleShotChance));

    public void RefreshTripleShotChance(StatSourceFlag source) =>
        Refresh(source, static shooter => shooter.Stats.RefreshTripleShotChance(shooter.TripleShotChance));

    public void RefreshCriticalHitChance(StatSourceFlag source) =>
        Refresh(source, static shooter => shooter.Stats.RefreshCriticalHitChance(shooter.CriticalHitChance));

    public void RefreshCriticalHitMultiplier(StatSourceFlag source) =>
        Refresh(source, static shooter => shooter.Stats.RefreshCriticalHitMultiplier(shooter.CriticalHitDamageMultiplier));

    /// <summary>Called for each shot of the crowd's warriors. All of them hit, but of many only an even share is drawn.</summary>
    public bool DrawsNextShot()
    {
        _drawnShots += MathF.Min(1, MaxDrawnShotsPerSecond / BaseShotsPerSecond);
        if (_drawnShots < 1)
        {
            return false;
        }

        _drawnShots--;
        return true;
    }

    public void StartShooting() => _crowdController.CrowdAnimationController.StartAttackAnimation();

    public void StopShooting() => _crowdController.CrowdAnimationController.StopAttackAnimation();

    /// <summary>What warriors with this damage deal on average, with their double and critical hits, if nothing limited their fire rate.</summary>
    public float GetUncappedDamagePerSecond(float damage) => GetDamagePerSecond(UncappedFireRate, damage);

    /// <summary>
    /// Of the crowd and its companions, with their double and critical hits and their skills, if every shot hits. A hero who shoots far counts
    /// for more than he deals in a second.
    /// </summary>
    public float GetFullDamagePerSecond()
    {
        float damage = GetWarriorDamagePerSecond();
        for (int i = 0; i < _crowdController.Companions.Count; i++)
        {
            damage += _crowdController.Companions[i].PowerFactor * _crowdController.Companions[i].DamagePerSecond;
        }

        return damage;
    }

    /// <summary>Of the crowd and its companions, on average.</summary>
    public float GetShotsPerSecond()
    {
        float shots = BaseShotsPerSecond * GetAverageShotsPerAttack(DoubleShotChance, TripleShotChance);
        for (int i = 0; i < _crowdController.Companions.Count; i++)
        {
            var companion = _crowdController.Companions[i];
            shots += companion.DamagePerSecond / MathF.Max(float.Epsilon, companion.Damage);
        }

        return shots;
    }

    /// <summary>What the crowd and its companions deal on average to something that they run at, for each metre of the way.</summary>
    public float GetDamagePerMetre() => GetAverageDamagePerSecond() / ShotLead / RunningSpeed;

    /// <summary>What the crowd and its companions deal with their shots, if all of them hit.</summary>
    public float GetAverageDamagePerSecond() => GetWarriorDamagePerSecond() + GetCompanionDamagePerSecond();

    /// <summary>
    /// How many times more health the opponents need to threaten this army. It grows a little more slowly than the army's strength, so that a
    /// stronger one still fares better; a weak one meets them as they are.
    /// </summary>
    /// <param name="health">An opponent's.</param>
    /// <param name="seconds">How long he should withstand the fire of an army that just needs no more.</param>
    /// <param name="exponent">Of the army's strength. The lower, the more a stronger one is worth.</param>
    public float GetToughness(float health, float seconds, float exponent = 0.85f) =>
        MathF.Pow(MathF.Max(1, seconds * GetAverageDamagePerSecond() / MathF.Max(1, health)), exponent);

    /// <summary>By how much more damage the crowd and its companions would deal if every warrior fired so many bullets per shot: 0.1 for a tenth.</summary>
    public float GetShotCountGain(int shotCount)
    {
        float warriors = GetWarriorDamagePerSecond();
        return (shotCount / (float)_crowdController.ShotCount - 1) * warriors / MathF.Max(float.Epsilon, warriors + GetCompanionDamagePerSecond());
    }

    /// <summary>The same for warriors who join. They make the companions stronger too.</summary>
    public float GetRecruitGain(int count, int level)
    {
        float companions = GetCompanionDamagePerSecond();
        float strongerCompanions = GetCompanionDamagePerSecond(new(Stats.GetLeadershipGain(count, level), Evolutions: 0));
        float recruits = count * GetDamagePerSecond(FireRate, Stats.GetDamageAtLevel(level));
        return (recruits + strongerCompanions - companions) / MathF.Max(float.Epsilon, GetWarriorDamagePerSecond() + companions);
    }

    /// <summary>Applies a gate upgrade for the current run.</summary>
    public void Upgrade(float value, UpgradeType upgradeType)
    {
        switch (upgradeType)
        {
            case UpgradeType.Range:
                _rangeIncreasedAmount += value;
                RangeGain = _rangeIncreasedAmount / PlayerData.Current.GetRangeInEra();
                RefreshRange(_statSourceFlag);
                break;
            case UpgradeType.FireRate:
                _fireRateIncreasedAmount += value;
                FireRateGain = _fireRateIncreasedAmount / MathF.Max(0.01f, StatsCalculator.Instance.GetBaseStat(StatType.FireRate));
                RefreshFireRate(_statSourceFlag);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(upgradeType), upgradeType, null);
        }
    }

    public void IncreaseFireRateMultiplier(float value)
    {
        _fireRateMultiplyAmount += value;
        RefreshFireRate(_statSourceFlag);
    }

    public void IncreaseRangeMultiplier(float value)
    {
        _rangeMultiplyAmount += value;
        RefreshRange(_statSourceFlag);
    }

    private float GetWarriorDamagePerSecond()
    {
        float damage = 0, fireRate = FireRate;
        for (int i = 0; i < _crowdController.Warriors.Count; i++) // enumerating the interface would allocate
        {
            damage += _crowdController.Warriors[i].WarriorShooterController.GetDamagePerSecond(fireRate);
        }

        return damage;
    }

    private float GetDamagePerSecond(float fireRate, float damage) => GetDps(
        fireRate,
        _crowdController.ShotCount * GetAverageShotsPerAttack(DoubleShotChance, TripleShotChance),
        damage,
        CriticalHitChance,
        CriticalHitDamageMultiplier);

    /// <summary>Skills are left out: they deal about as much as the champions' shots that miss.</summary>
    private float GetCompanionDamagePerSecond(CompanionGrowth growth = default)
    {
        float damage = 0;
        for (int i = 0; i < _crowdController.Companions.Count; i++)
        {
            damage += _crowdController.Companions[i].GetDamagePerSecond(growth);
        }

        return damage;
    }

    private void Refresh(StatSourceFlag source, Action<PlayerShooterController> refresh)
    {
        if ((source & _statSourceFlag) != 0)
        {
            refresh(this);
        }
    }

    /// <returns>At least 0.1, so that the crowd keeps shooting after many negative gates.</returns>
    private float GetScaledStat(StatType type, float initial, float increased, float multiplied) =>
        MathF.Max(0.1f, (initial + increased) * (StatsCalculator.Instance.GetStatMultiplier(type, _statSourceFlag) + multiplied));

    private float SumStats(StatType sharedStat, StatType crowdStat) =>
        StatsCalculator.Instance.GetStat(sharedStat, _statSourceFlag) + StatsCalculator.Instance.GetStat(crowdStat, _statSourceFlag);
}
