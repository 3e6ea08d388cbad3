namespace Game.Player;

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
