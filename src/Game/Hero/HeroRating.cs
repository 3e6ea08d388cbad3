using Game.Data;
using Game.Player;
using static Game.Player.PlayerRatingCalculator;

namespace Game.Hero;

/// <summary>The hero's part of the player rating.</summary>
public static class HeroRating
{
    extension(PlayerRatingCalculator)
    {
        /// <summary>Includes hero-only bonuses.</summary>
        public static float GetHeroRating()
        {
            var hero = HeroManager.Instance;
            if (!hero.IsHeroUnlocked)
            {
                return 0;
            }

            float damage = GetBaseDamage(hero.WarriorLevelToGetExtraDamageFromActiveEra) * Combined(StatType.Damage, StatType.HeroDamageMultiplier);
            float fireRate = MathF.Min(
                StatsCalculator.Instance.GetStatBaseMultiplier(StatType.FireRate) * Combined(StatType.FireRate, StatType.HeroFireRateMultiplier), MaxFireRate);
            float shots = GetAverageShotsPerAttack(
                Combined(StatType.DoubleShotChance, StatType.HeroDoubleShotChance),
                Combined(StatType.TripleShotChance, StatType.HeroTripleShotChance));
            float critical = Combined(StatType.CriticalHitChance, StatType.HeroCriticalHitChanceMultiplier);
            return GetDps(fireRate, shots, damage, critical, Combined(StatType.CriticalHitDamageMultiplier, StatType.HeroCriticalHitDamageMultiplier));
        }
    }

    private static float Combined(StatType common, StatType specific) =>
        StatsCalculator.Instance.GetStatMultiplier(common, StatSourceFlag.All) + StatsCalculator.Instance.GetStatMultiplier(specific, StatSourceFlag.All);
}
