using Game.Data;

namespace Game.Pets.Screens;

public sealed class PetBuildLevelInfoDialog() : RarityChancesDialog("BUILD LEVEL", PetsUtils.GetAllPetBuildRarityQualities(PetViews.Config))
{
    protected override int CurrentLevel => PetViews.Save.GetPetBuildQualityLevel();

    protected override int MaximumLevel => PetsUtils.GetMaximumBuildQualityLevel(PetViews.Config);

    protected override Dictionary<RarityQuality, float> GetChances(int level) => PetsUtils.GetPetBuildRarityNormalizedPercentages(PetViews.Config, level);
}
