/*
 * Feeds the summon levels and chances from the pets config into the shared dialog, which starts at
 * the level held in the save.
 */
using Game.Data;

namespace Game.Pets.Screens;

public sealed class PetSummonLevelInfoDialog() : RarityChancesDialog("SUMMON LEVEL", PetShortcuts.Config.GetAllPetSummonRarityQualities())
{
    protected override int CurrentLevel => PetShortcuts.Save.GetPetSummonQualityLevel();

    protected override int MaximumLevel => PetShortcuts.Config.GetMaximumSummonQualityLevel();

    protected override Dictionary<RarityQuality, float> GetChances(int level) => PetShortcuts.Config.GetPetSummonRarityNormalizedPercentages(level);
}
