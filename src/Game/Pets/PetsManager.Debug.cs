using System.Numerics;
using Engine;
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

    public void SetFormationRadius(float formationRadius) => ChangeFormation(formation => formation.FixedRadius = formationRadius);

    public void SetFormationOffset(Vector3 formationOffset) => ChangeFormation(formation => formation.DefaultOffset = formationOffset);

    public void SetFormationArcRange(float rangeX, float rangeY) => ChangeFormation(formation => formation.Range = new(rangeX, rangeY));

    public void OverridePetsScale(float petScale)
    {
        foreach (var pet in Scenes.Find<CrowdController>()?.Pets ?? [])
        {
            pet.LocalScale = new(petScale);
        }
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
