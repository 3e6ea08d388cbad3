using System.Globalization;
using Game.Core;
using Game.Data;
using Game.Pets;

namespace Game.Extras;

/// <summary>Debugging operations for the conversion of pets from older saved games.</summary>
public static class PetExtras
{
    extension(PetsManager manager)
    {
        public void LogPetsV1PetFoodCompensationRewardDebug(List<int> levels, List<RarityQuality> rarityQualities, float currentPetFoodAmount)
        {
            float food = PetsMigrationController.GetPetFoodCompensation(manager.Config, levels.Zip(rarityQualities), currentPetFoodAmount);
            PetsUtils.Report("Calculated pet food amount is " + food.ToString(CultureInfo.InvariantCulture).Bold());
        }

        /// <summary>Makes the next start convert and compensate again. Every record is marked, because a single one counts as damage.</summary>
        public void OverridePetsV1CompensationRewardDebug()
        {
            var pets = PetsPersistentData.Current;
            pets.CompensationReward = [new(CurrencyType.PetFood, 1), new(CurrencyType.PetEgg, 1)];
            pets.PetPersistentDatas.ForEach(static pet => pet.PetUnlockStatus = PetUnlockStatus.Unset);
            PlayerData.Current.TutorialData.IsPetsV1FeatureCompensated = false;
            DataManager.Instance.Save();
        }
    }
}
