using System.Numerics;
using Game.Data;
using Game.Levels;

namespace Game.Player;

/// <summary>Fires bullets on the attack clip's "shoot" animation event.</summary>
public class WarriorShooterController(WarriorBase warrior)
{
    private static readonly Vector3 _enemyThrowAngle = new(0, 180, 0);
    private static readonly Vector3 _shootingOffset = new(0.25f, 1.25f, 0.75f);

    private bool _isPlayer;

    public WarriorStats Stats { get; private set; }

    public float BaseDamage => Stats.Damage;

    public WeaponDefinition? WeaponDefinition { get; set; }

    /// <summary>Call again whenever the stats change. An attack without it is only for show.</summary>
    public void Init(bool isPlayer, in WarriorStats stats)
    {
        _isPlayer = isPlayer;
        Stats = stats;
        warrior.WarriorAnimationController.SetAttackFireRate(stats.FireRate);
    }

    public int GetShotCount() => PlayerShootingSettings.GetShotCount(Stats.DoubleShotChance, Stats.TripleShotChance, Stats.PlayerShotCount);

    public void ShootTriggered()
    {
        bool isForShow = Stats.Range == 0;
        if (WeaponDefinition == null || isForShow)
        {
            return;
        }

        RunSounds.Current.Shot.Play(BulletCatalog.Current.Get(WeaponDefinition.BulletType).ShotSound);
        RunEffects.Current.MuzzleFlash.Take(warrior.WorldPosition + _shootingOffset);
        var offsets = PlayerShootingSettings.Current.GetShootingOffsetsForShotCount(3); // their first place is the middle, for single shots
        int count = GetShotCount();
        for (int i = 0; i < count; i++)
        {
            var offset = _shootingOffset + new Vector3(offsets[i % offsets.Count], 0, 0);
            if (Bullet.Template.Take() is { } bullet)
            {
                ConfigureBullet(bullet.Spawn(warrior.WorldPosition + offset, Stats.Range, WeaponDefinition.BulletType, warrior, BaseDamage));
            }
        }
    }

    protected virtual void ConfigureBullet(Bullet bullet)
    {
        if (_isPlayer)
        {
            bullet.WithCriticalHit(Stats.CriticalHitChance, Stats.CriticalHitMultiplier);
            return;
        }

        bullet.SetAsEnemyBullet().WithRotation(_enemyThrowAngle);
        if (StatsCalculator.Instance.RollChanceInclusive(StatType.EnemyMissChance))
        {
            bullet.SetAsMiss();
        }
    }
}

/// <summary>What a warrior's shots do for the current run.</summary>
/// <param name="Range">Bullet lifetime in seconds.</param>
/// <param name="FireRate">Attacks per second.</param>
/// <param name="PlayerShotCount">Bullets per shot, before the double and triple shot rolls.</param>
public readonly record struct WarriorStats(
    float Damage,
    float Range,
    float FireRate,
    float DoubleShotChance,
    float TripleShotChance,
    float CriticalHitChance,
    float CriticalHitMultiplier,
    int PlayerShotCount);
