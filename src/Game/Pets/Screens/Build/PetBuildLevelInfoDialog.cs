using Game.Data;

namespace Game.Pets.Screens;

public sealed class PetBuildLevelInfoDialog() : RarityChancesDialog("BUILD LEVEL", PetShortcuts.Config.GetAllPetBuildRarityQualities())
{
    protected override int CurrentLevel => PetShortcuts.Build.GetPetBuildQualityLevel();

    protected override int MaximumLevel => PetShortcuts.Config.GetMaximumBuildQualityLevel();

    protected override Dictionary<RarityQuality, float> GetChances(int level) => PetShortcuts.Config.GetPetBuildRarityNormalizedPercentages(level);
}
