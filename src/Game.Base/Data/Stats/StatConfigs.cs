/*
 * Nests stat modifications by level and then by rarity, in lists that start empty.
 */
namespace Game.Data;

public sealed class RarityStatModifications
{
    public RarityQuality RarityQuality;
    public List<StatModification> StatModifications = [];
}

public sealed class LevelRarityStatModifications
{
    public int Level;
    public List<RarityStatModifications> RarityStatModifications = [];
}
