using Engine;
using Game.Core;
using Game.Data;

namespace Game.Progression;

/// <summary>One card: the stat that it raises, and its bonus at each level.</summary>
public sealed class CardData
{
    public SerializableGuid CardKey;
    public string CardName = "";

    /// <summary>The picture at each level, from level 1. The last entry serves all higher levels.</summary>
    public List<Sprite> Sprites = [];
    public Rarity Rarity = null!;
    public StatType StatType;

    /// <summary>The whole bonus at each level, from level 1. The last entry serves all higher levels.</summary>
    public List<float> Values = [];

    public bool IsPercentage = true;
    public int MinimumPurchasedCardCountToAppear;

    public Sprite GetSprite(int level) => Sprites[Math.Clamp(level, 1, Sprites.Count) - 1];

    public float GetValue(int level) => level <= 0 ? 0 : Values[Math.Min(level, Values.Count) - 1];
}
