/*
 * Checks the pet tables and the products that the pet shop refers to. Check joins the findings of
 * CheckPets and CheckChances under the path of the pets table, then adds each unknown product
 * under that of the shop table. CheckPets looks at each pet's assets, costs and stats, while
 * CheckChances makes sure that every rarity that can be drawn has something to give.
 */
using Engine;
using Game.Data;
using Game.Offers;
using Game.Pets;

namespace Game.Tools;

internal sealed class PetsContentRules : IContentRules
{
    public IEnumerable<string> Check()
    {
        var products = IAPProductContainer.LoadCatalogue().Products.Select(static product => product.id);
        var offered = PetsShopConfig.Current.IAPElements.Values.SelectMany(static list => list).Select(static element => element.ProductId);
        // Except works on sets, so an unknown product offered in several places is reported once.
        // The monthly card is appended because it must be in the catalogue too.
        return CheckPets(PetsConfig.Current).Concat(CheckChances(PetsConfig.Current)).Select(static problem => "tables/pets/pets.json: " + problem)
            .Concat(offered.Append(PetMonthlyCardController.ProductId).Except(products).Select(static id => $"tables/pets/shop.json: IAPElements: unknown product {id}."));
    }

    private static IEnumerable<string> CheckPets(PetsConfig config)
    {
        foreach (var pet in config.PetConfigs)
        {
            // The order matters: the clips are searched only after the model is known to exist.
            if (!Assets.Has<Sprite>(pet.ModelAsset) || !Assets.Has<Model>(pet.ModelAsset)
                || new[] { "idle", "run", "attack" }.Any(clip => Assets.Get<Model>(pet.ModelAsset).Find(clip) == null))
            {
                yield return $"PetConfigs: {pet.PetType} needs a portrait and a model with idle, run and attack.";
            }

            var cost = config.PetLevelUpCostConfigs.Find(row => row.RarityQuality == pet.RarityQuality);
            var stats = pet.PetStatData;
            // A rarity without a cost row gets empty tables here, which the next check reports
            // instead of failing on null.
            List<List<IncreaseByLevelData>> tables = [cost?.EggCosts ?? [], cost?.PetFoodCosts ?? [], stats.FireRateByLevel, stats.RangeByLevel, stats.DamageMultiplierByLevel];
            // Only the last row is compared, so rows must be in ascending order of maxLevel. With
            // a MaximumPetLevel of 50, a table ending at 40 is reported. The count is tested first
            // because an empty table has no last row.
            if (!config.TryGetPetUnlockCost(pet.PetType, out _) || tables.Exists(rows => rows.Count == 0 || rows[^1].maxLevel < config.MaximumPetLevel))
            {
                yield return $"PetConfigs: {pet.PetType} needs an unlock cost, and cost and stat tables up to MaximumPetLevel.";
            }
        }

        if (!config.TryGetPetUnlockCost(config.TutorialPetType, out float eggs) || eggs > 1)
        {
            yield return "TutorialPetType must unlock with one egg.";
        }
    }

    private static IEnumerable<string> CheckChances(PetsConfig config)
    {
        foreach (var rarity in config.GetAllPetSummonRarityQualities().Except(config.PetConfigs.Select(static pet => pet.RarityQuality)))
        {
            yield return $"PetSummonRarityChanceConfigs: no pet is {rarity}.";
        }

        var rolled = config.PetBuildRarityChanceConfigs.SelectMany(static row => row.WeightedRarityQualities).Select(static entry => entry.RarityQuality);
        // A stat row without modifications offers nothing to roll, so its rarity counts as
        // missing.
        foreach (var rarity in rolled.Except(config.PetBuildStatsConfigs.Where(static row => row.StatModifications.Count > 0).Select(static row => row.RarityQuality)))
        {
            yield return $"PetBuildRarityChanceConfigs: no build stat is {rarity}.";
        }

        // Empty chance tables would pass the loops above unnoticed, as they name no rarity to look
        // for.
        if (config.PetSummonRarityChanceConfigs.Count == 0 || config.PetBuildRarityChanceConfigs.Count == 0 || config.PetBuildLockedSlotCostConfig.Count == 0)
        {
            yield return "The chance tables and PetBuildLockedSlotCostConfig must not be empty.";
        }
    }
}
