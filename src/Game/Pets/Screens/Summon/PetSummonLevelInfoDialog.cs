using Game.Data;

namespace Game.Pets.Screens;

public sealed class PetSummonLevelInfoDialog() : RarityChancesDialog("SUMMON LEVEL", PetsUtils.GetAllPetSummonRarityQualities(PetViews.Config))
{
    protected override int CurrentLevel => PetViews.Save.GetPetSummonQualityLevel();

    protected override int MaximumLevel => PetsUtils.GetMaximumSummonQualityLevel(PetViews.Config);

    protected override Dictionary<RarityQuality, float> GetChances(int level) => PetsUtils.GetPetSummonRarityNormalizedPercentages(PetViews.Config, level);
}
