using System.Diagnostics.CodeAnalysis;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Hero;

/// <summary>A piece of equipment that comes in every quality; copies merge into the next one.</summary>
[Table]
public class HeroItemV2
{
    public SerializableGuid ItemKey;
    public string ItemName = "";

    /// <inheritdoc cref="HeroItem.Asset"/>
    public string Asset = "";
    public HeroItemSlotType ItemSlotType;
    public HeroItemSet? HeroItemSet;
    public StatType BaseStatType;
    public Dictionary<RarityQuality, HeroItemV2StatModification> StatModifications = [];

    /// <summary>Chests to open before this item can drop.</summary>
    public int MinimumItemCollectToAppear;

    public Sprite ItemSprite => Assets.Get<Sprite>(Asset);

    public RarityQuality GetMaxQuality() => StatModifications.Count == 0 ? RarityQuality.Common : StatModifications.Keys.Max();

    public bool IsMaxQuality(RarityQuality quality) => quality >= GetMaxQuality();

    public bool TryGetStatModification(RarityQuality quality, [NotNullWhen(true)] out HeroItemV2StatModification? modification) =>
        StatModifications.TryGetValue(quality, out modification);

    public override string ToString() => $"{ItemName} ({GetType().Name})";
}

public sealed class HeroItemV2StatModification
{
    /// <summary>Applies at exactly this quality.</summary>
    public float BaseStatValue;

    /// <summary>Applies at this quality and all higher ones.</summary>
    public StatModification RarityStatModification = new();
}
