using Game.Core;
using Game.Data;
using Game.Player;
using static Game.Player.PlayerRatingCalculator;

namespace Game.Pets;

/// <summary>The pets' part of the player rating.</summary>
public static class PetsRating
{
    private static PetsConfig Config => PetsManager.Instance.Config;

    extension(PlayerRatingCalculator)
    {
        public static float GetPetsRating()
        {
            if (!Settings.Get<PetsRemoteConfig>().data.IsActive)
            {
                return 0;
            }

            var data = PetsPersistentData.Current;
            float rating = 0;
            foreach (var type in data.ActivePets.Values)
            {
                if (Config.TryGetPetConfig(type, out var pet))
                {
                    rating += GetRating(pet, data.PetPersistentDatas.Find(saved => saved.PetType == type)?.Level ?? 1);
                }
            }

            return rating;
        }
    }

    /// <summary>Pets do not get critical hit chance from cards.</summary>
    private static float GetRating(PetConfig pet, int level)
    {
        float damage = GetBaseDamage(Config.BaseStatsWarriorLevelFromActiveEra) *
            (Combined(StatType.Damage, StatType.PetDamageMultiplier) + pet.GetDamageMultiplier(level));
        float fireRate = MathF.Min(pet.BaseFireRate * (1 + pet.GetFireRateIncrease(level) + GetCrowdMultiplier(StatType.PetFireRateMultiplier)), pet.MaxFireRate);
        float shots = GetAverageShotsPerAttack(
            Combined(StatType.DoubleShotChance, StatType.PetDoubleShotChance),
            Combined(StatType.TripleShotChance, StatType.PetTripleShotChance));
        float critical = Combined(StatType.CriticalHitChance, StatType.PetCriticalHitChanceMultiplier)
            - StatsCalculator.Instance.GetStatMultiplier(StatType.CriticalHitChance, StatSourceFlag.Card);
        return GetDps(fireRate, shots, damage, critical, Combined(StatType.CriticalHitDamageMultiplier, StatType.PetCriticalHitDamageMultiplier));
    }

    private static float Combined(StatType common, StatType specific) => GetCrowdMultiplier(common) + GetCrowdMultiplier(specific);
}
