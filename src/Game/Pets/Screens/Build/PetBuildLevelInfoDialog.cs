using Game.Data;

namespace Game.Pets.Screens;

public sealed class PetBuildLevelInfoDialog() : RarityChancesDialog("BUILD LEVEL", PetsUtils.GetAllPetBuildRarityQualities(PetShortcuts.Config))
{
    protected override int CurrentLevel => PetShortcuts.Build.GetPetBuildQualityLevel();

    protected override int MaximumLevel => PetsUtils.GetMaximumBuildQualityLevel(PetShortcuts.Config);

    protected override Dictionary<RarityQuality, float> GetChances(int level) => PetsUtils.GetPetBuildRarityNormalizedPercentages(PetShortcuts.Config, level);
}
