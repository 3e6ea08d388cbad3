using Game.Data;

namespace Game.Progression;

public sealed class CardRarityAttributes
{
    public Rarity? Rarity;

    /// <summary>The last level that raises the card's own stat.</summary>
    public int MaxLevel = int.MaxValue;

    /// <summary>The damage bonus for each level above <see cref="MaxLevel"/>.</summary>
    public List<IncreaseByLevelData> DamageBuffIncreaseData = [];

    /// <summary>Cards announced for later; they count towards the size of the collection.</summary>
    public int FakeIncrease;

    public float GetValue(CardData card, int level) => card.GetValue(Math.Min(level, MaxLevel));

    public float GetCarryOverDamage(int level) =>
        level > MaxLevel ? IncreaseByLevelData.GetCumulativeValue(DamageBuffIncreaseData, level - MaxLevel, true) : 0;
}
