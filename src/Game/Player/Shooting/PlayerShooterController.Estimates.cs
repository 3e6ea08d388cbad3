using Game.Data;

namespace Game.Player;

/// <summary>What the crowd can do, for those who must know it ahead, such as level tools.</summary>
public sealed partial class PlayerShooterController
{
    /// <summary>Of the crowd and its companions, if every shot hits.</summary>
    public float DamagePerSecond => _crowdController.Power * FireRate;

    /// <summary>How far ahead of a warrior who runs after them his shots end, in metres.</summary>
    public float Reach => Range * (Bullet.Speed - _crowdController.Player.GetPlayerRunnerController().PlayerVerticalSpeed);

    /// <summary>What gates have added to the run's initial fire rate: 0.1 for a tenth.</summary>
    public float FireRateGain => _fireRateIncreasedAmount / StatsCalculator.Instance.GetBaseStat(StatType.FireRate);

    /// <inheritdoc cref="FireRateGain"/>
    public float RangeGain => _rangeIncreasedAmount / StatsCalculator.Instance.GetBaseStat(StatType.Range);

    public float GetAverageDamagePerSecond() => DamagePerSecond;

    public float GetFullDamagePerSecond() => DamagePerSecond;

    public float GetDamagePerMetre() => DamagePerSecond / PlayerMovementSettings.Current.data.playerSpeed;

    public float GetShotsPerSecond() => _crowdController.GetAliveWarriorCount() * _crowdController.ShotCount * FireRate;

    public float GetShotCountGain(int shotCount) => shotCount / (float)_crowdController.ShotCount - 1;

    public float GetRecruitGain(int count, int level) =>
        count * Stats.GetDamageAtLevel(level) / MathF.Max(float.Epsilon, Stats.GetTotalDamage());

    /// <summary>How many times more health the opponents need to threaten this army.</summary>
    /// <param name="health">An opponent's.</param>
    /// <param name="seconds">How long he should withstand the fire of an army that just needs no more.</param>
    /// <param name="exponent">Of the army's strength. The lower, the more a stronger one is worth.</param>
    public float GetToughness(float health, float seconds, float exponent = 0.85f) =>
        MathF.Pow(MathF.Max(1, seconds * DamagePerSecond / MathF.Max(1, health)), exponent);
}
