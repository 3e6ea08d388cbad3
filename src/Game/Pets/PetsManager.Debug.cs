using System.Globalization;
using System.Numerics;
using Engine;
using Game.Core;
using Game.Data;
using Game.Player;

namespace Game.Pets;

/// <summary>Operations of the debug console.</summary>
public sealed partial class PetsManager
{
    public void ForceLevelUpPet(PetType petType)
    {
        if (!Config.TryGetPetConfig(petType, out var pet)
            || Config.GetPetLevelUpCostAtLevel(pet.RarityQuality, SaveController.GetPetLevel(petType)) == PetsUtils.NeverAffordable)
        {
            return;
        }

        SaveController.IsPetLevelUpAffordable(petType, out float eggs, out float food);
        CurrencyType.PetFood.Receive(food);
        for (int i = 0; i < eggs; i++)
        {
            SaveController.CollectPet(petType);
        }

        SaveController.TryLevelUpPet(petType);
    }

    public void SetFormationRadius(float formationRadius) => ChangeFormation(formation => formation.SetRadius(formationRadius));

    public void SetFormationOffset(Vector3 formationOffset) => ChangeFormation(formation => formation.SetDefaultOffset(formationOffset));

    public void SetFormationArcRange(float rangeX, float rangeY) => ChangeFormation(formation => formation.SetArcRange(rangeX, rangeY));

    public void OverridePetsScale(float petScale)
    {
        foreach (var pet in Scenes.Find<CrowdController>()?.Pets ?? [])
        {
            pet.LocalScale = new(petScale);
        }
    }

    public void LogPetsV1PetFoodCompensationRewardDebug(List<int> levels, List<RarityQuality> rarityQualities, float currentPetFoodAmount)
    {
        float food = PetsMigrationController.GetPetFoodCompensation(Config, levels.Zip(rarityQualities), currentPetFoodAmount);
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

    private static void ChangeFormation(Action<AlternatingArcFormation> change)
    {
        if (Scenes.Find<CrowdController>()?.FormationController is { } controller)
        {
            change(FormationSettings.Current.Pets);
            controller.AdjustCrowdPositions();
        }
    }
}
