using Engine;
using Game.Core;
using Game.Data;

namespace Game.Hero;

/// <summary>A piece of equipment with a fixed rarity, levelled up with its duplicates.</summary>
[Table]
public class HeroItem
{
    public SerializableGuid ItemKey;
    public string ItemName = "";

    /// <summary>Names the icon, and the model if there is one.</summary>
    public string Asset = "";
    public Rarity Rarity = null!;
    public HeroItemSlotType ItemSlotType;
    public HeroItemSet? HeroItemSet;

    /// <summary>One row per level; acts on the hero while the item is equipped.</summary>
    public List<List<HeroItemBuffData>> ItemBuffs = [];

    /// <summary>One row per level; acts on everybody once the item is collected.</summary>
    public List<List<HeroItemBuffData>> ItemPassiveBuffs = [];

    public Sprite ItemSprite => Assets.Get<Sprite>(Asset);

    public bool IsMaxLevel(int level) => level >= ItemBuffs.Count;

    public bool ValidateItemSlot() => ItemSlotType != HeroItemSlotType.Unequipped;

    public List<HeroItemBuffData> GetItemBuffs(int level) => GetRow(ItemBuffs, level);

    public List<HeroItemBuffData> GetPassiveBuffs(int level) => GetRow(ItemPassiveBuffs, level);

    public string GetBuffsDescription(int level, bool isUpgradable, bool isMaxLevel, Color upgradeColor) =>
        Describe(ItemBuffs, level, isUpgradable && !isMaxLevel, upgradeColor);

    public string GetPassiveBuffsDescription(int level, bool isUpgradable, bool isMaxLevel, Color upgradeColor) =>
        Describe(ItemPassiveBuffs, level, isUpgradable && !isMaxLevel, upgradeColor);

    public override string ToString() => $"{ItemName} ({GetType().Name})";

    private static List<HeroItemBuffData> GetRow(List<List<HeroItemBuffData>> rows, int level) =>
        rows.Count == 0 ? [] : rows[Math.Clamp(level - 1, 0, rows.Count - 1)];

    private static string Describe(List<List<HeroItemBuffData>> rows, int level, bool showsIncrease, Color upgradeColor)
    {
        string text = "";
        foreach (var entry in GetRow(rows, level))
        {
            var buff = entry.HeroItemBuff;
            var next = showsIncrease ? GetRow(rows, level + 1).Find(other => other.HeroItemBuff == buff) : null;
            string increase = next == null ? "" : $" ({buff.Format(next.Value - entry.Value)})".Color(upgradeColor);
            text += $"{buff.Format(entry.Value)}{increase} {buff.BuffName}\n";
        }

        return text.Length == 0 ? " " : text;
    }
}
