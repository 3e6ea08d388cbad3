using Game.Core;
using Game.Data;
using Game.Player;
using static Game.Player.PlayerRatingCalculator;

namespace Game.Champions;

/// <summary>The champions' part of the player rating.</summary>
public static class ChampionsRating
{
    /// <summary>Lower bound that prevents division by a zero cooldown.</summary>
    private const float MinCooldownMultiplier = 0.1f;

    private static ChampionsManager Manager => ChampionsManager.Instance;

    extension(PlayerRatingCalculator)
    {
        public static float GetChampionsRating()
        {
            if (!Settings.Get<ChampionsRemoteConfig>().data.IsActive)
            {
                return 0;
            }

            var data = ChampionsPersistentData.Current;
            float rating = 0;
            foreach (var (_, type) in data.ActiveChampions.OrderBy(static slot => slot.Key))
            {
                if (Manager.Config.TryGetChampion(type, out var champion) &&
                    data.ChampionPersistentDatas.Find(saved => saved.ChampionType == type) is { } saved)
                {
                    rating += GetRating(champion, saved.Level);
                }
            }

            return rating;
        }

        /// <summary>The crowd-wide multiplier plus the bonuses that champions give each other.</summary>
        public static float GetChampionStatMultiplier(StatType statType, Champion champion) => GetCrowdMultiplier(statType) + GetBonus(statType, champion);
    }

    private static float GetRating(Champion champion, int level)
    {
        float damage = GetBaseDamage(Manager.Config.WarriorLevelToGetExtraDamageFromActiveEra) *
            (GetBonus(StatType.Damage, champion) + GetBonus(StatType.ChampionDamageMultiplier, champion) +
                GetCrowdMultiplier(StatType.Damage) + GetCrowdMultiplier(StatType.ChampionDamageMultiplier) + champion.GetDamageIncrease(level));
        float fireRate = MathF.Min(GetCrowdMultiplier(StatType.FireRate) * (1 + champion.GetFireRateIncrease(level)), champion.MaxFireRate);
        float shots = GetAverageShotsPerAttack(
            Combined(StatType.DoubleShotChance, StatType.ChampionDoubleShotChance),
            Combined(StatType.TripleShotChance, StatType.ChampionTripleShotChance));
        float critical = Combined(StatType.CriticalHitChance, StatType.ChampionCriticalHitChanceMultiplier);
        float factor = Combined(StatType.CriticalHitDamageMultiplier, StatType.ChampionCriticalHitDamageMultiplier);
        float skill = champion.TryGetSkillStrategy(level, Manager.Config, out var strategy)
            ? damage * strategy.DamageMultiplier
                / (strategy.Interval * MathF.Max(GetBonus(StatType.ChampionSkillCooldownMultiplier, champion), MinCooldownMultiplier))
            : 0;
        return GetDps(fireRate, shots, damage, critical, factor) + skill;

        float Combined(StatType common, StatType specific) =>
            PlayerRatingCalculator.GetChampionStatMultiplier(common, champion) + PlayerRatingCalculator.GetChampionStatMultiplier(specific, champion);
    }

    private static float GetBonus(StatType statType, Champion champion) => Manager.StatsController.GetStat(statType, champion.ChampionGroup);
}
