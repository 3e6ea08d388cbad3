using Game.Core;
using Game.Data;

namespace Game.Pets;

/// <summary>Converts a saved game of the first generation of pets: the pets start over, and their eggs and food are refunded.</summary>
public sealed class PetsMigrationController(PetsConfig config, PetsPersistentData data, PetsShopController shopController)
{
    public bool ShouldFixMigratedData() => data.PetPersistentDatas.Exists(static pet => pet.PetUnlockStatus == PetUnlockStatus.Unset);

    /// <summary>The food held plus the food spent on levels.</summary>
    public static float GetPetFoodCompensation(PetsConfig config, IEnumerable<(int Level, RarityQuality Rarity)> pets, float petFood)
    {
        var old = config.PetsV1MigrationData;
        float spent = pets.Sum(pet => PetsUtils.GetPetLevelUpCumulativeCostToUpgradeToLevel(pet.Level, pet.Rarity, old.LevelUpCostConfigs).PetFood);
        return MathF.Min((petFood + spent) * old.PetFoodMigrationMultiplier, float.MaxValue);
    }

    public bool TryFixMigratedData()
    {
        if (!ShouldFixMigratedData())
        {
            return false;
        }

        var pets = config.PetConfigs.Select(pet => (data.PetPersistentDatas.Find(saved => saved.PetType == pet.PetType)?.Level ?? 1, pet.RarityQuality));
        data.CompensationReward =
        [
            new(CurrencyType.PetEgg, CurrencyType.PetEgg.Balance() + data.CollectedEggCount),
            new(CurrencyType.PetFood, GetPetFoodCompensation(config, pets, CurrencyType.PetFood.Balance())),
        ];
        List<CurrencyType> currencies = [.. config.PetConfigs.Select(static pet => pet.PetEggType), CurrencyType.PetFood, CurrencyType.PetEgg];
        currencies.ForEach(static currency => CurrencyManager.Instance.SetCurrency(new(currency, 0)));
        data.ActivePets = [];
        data.PetPersistentDatas = [];
        data.StatModifications = [];
        data.Slots = new() { [0] = PetSlotStatus.Empty };
        data.CollectedEggCount = 0;
        data.PetSummonQualityLevel = 1;

        Array.ForEach(PetsShopController.ShopReplenishTypes, shopController.RefreshReplenishTime);
        DataManager.Instance.Save();
        PetsUtils.Report("Fixed pets data for migration to " + "PetsV2".Bold());
        return true;
    }
}
