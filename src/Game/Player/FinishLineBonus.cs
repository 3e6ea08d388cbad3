using Game.Data;
using Game.Levels;

namespace Game.Player;

/// <summary>
/// What a crowd on the road will gain at the finish line, where <see cref="PlayerManager"/> grants it: factors, and levels for every warrior.
/// Nothing once the crowd has crossed it.
/// </summary>
/// <param name="Morale">A factor for everyone's damage, companions included; below 1 after losses.</param>
internal readonly record struct FinishLineBonus(float Morale, float Damage, float Range, int Levels)
{
    private static readonly FinishLineBonus _none = new(1, 1, 1, 0);

    public static FinishLineBonus Get(PlayerManager player) => player.SectionType != SectionType.Shooter
        ? _none
        : new(
            player.Income.Morale,
            GetFactor(player, StatType.LevelEndCrowdDamageMultiplier, StatType.Damage) * GetFactor(player, StatType.LevelEndCrowdFireRateMultiplier, StatType.FireRate),
            GetFactor(player, StatType.LevelEndCrowdRangeMultiplier, StatType.Range),
            (int)MathF.Round(player.GetStat(StatType.FinishLineWarriorUpgrade)));

    /// <summary>The warrior's damage as a multiple of what it is now.</summary>
    public float GetDamageFactor(Warrior warrior)
    {
        var types = GameplayRuntimeConfig.Instance.CurrentEra.WarriorTypeData;
        return Levels == 0
            ? Morale * Damage
            : Morale * Damage * types.GetDamage(warrior.Level + Levels, warrior.TrainedLevels) / types.GetDamage(warrior.Level, warrior.TrainedLevels);
    }

    private static float GetFactor(PlayerManager player, StatType bonus, StatType stat)
    {
        var stats = StatsCalculator.Instance;
        return 1 + stats.GetStatMultiplier(bonus, StatSourceFlag.All) / MathF.Max(1, stats.GetStatMultiplier(stat, player.StatSourceFlag));
    }
}
