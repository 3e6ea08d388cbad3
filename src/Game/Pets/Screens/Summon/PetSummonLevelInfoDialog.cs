using Game.Data;

namespace Game.Pets.Screens;

public sealed class PetSummonLevelInfoDialog() : RarityChancesDialog("SUMMON LEVEL", PetsUtils.GetAllPetSummonRarityQualities(PetShortcuts.Config))
{
    protected override int CurrentLevel => PetShortcuts.Save.GetPetSummonQualityLevel();

    protected override int MaximumLevel => PetsUtils.GetMaximumSummonQualityLevel(PetShortcuts.Config);

    protected override Dictionary<RarityQuality, float> GetChances(int level) => PetsUtils.GetPetSummonRarityNormalizedPercentages(PetShortcuts.Config, level);
}
