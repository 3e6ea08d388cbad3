/*
 * Holds the egg and pet food costs by level for one rarity.
 */
using Game.Data;

namespace Game.Pets;

public sealed class PetLevelUpCostConfig
{
    public RarityQuality RarityQuality;
    public List<IncreaseByLevelData> EggCosts = [];
    public List<IncreaseByLevelData> PetFoodCosts = [];
}
