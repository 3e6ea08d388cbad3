using Game.Data;

namespace Game.Progression;

/// <summary>What a card adds to its own stat, and above its top level to the damage.</summary>
public readonly record struct CardBonus(float Own, float Damage)
{
    public static CardBonus operator -(CardBonus one, CardBonus other) => new(one.Own - other.Own, one.Damage - other.Damage);

    public static CardBonus Lerp(CardBonus from, CardBonus to, float share) =>
        new(float.Lerp(from.Own, to.Own, share), float.Lerp(from.Damage, to.Damage, share));

    public IEnumerable<StatModification> ToStats(CardData card)
    {
        yield return StatModification.CreateStatModification(card.StatType, Own);
        yield return StatModification.CreateStatModification(StatType.Damage, Damage);
    }
}
