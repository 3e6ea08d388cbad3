/*
 * Draws one levelled item's card from the item, its saved record and the rules in HeroShortcuts;
 * it does not watch for later changes, so callers run Init again after the level, count or
 * equipped state changes.
 */
using System.Numerics;
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>The card of a levelled item, with its level and the copies towards the next one.</summary>
public sealed class HeroItemView : Kit.Card
{
    public static readonly Vector2 CardSize = new(280, 340);

    private readonly Kit.Sparkles _upgradableParticle = new(190, 170) { Position = new(0, 24) };
    private readonly SparkBurst _levelUpParticle = new();
    private readonly Kit.Tag _newUnlockIndicator = new(UIColor.Red, "NEW", 28) { Anchor = Anchor.TopLeft, Position = new(-4, -64) };

    public HeroItemView()
        : base(CardSize.X, CardSize.Y)
    {
        Add(_upgradableParticle);
        Add(_newUnlockIndicator);
        Add(_levelUpParticle);
    }

    /// <summary>
    /// Null until the first Init.
    /// </summary>
    public HeroItem? Item { get; private set; }

    public ItemSavedData? Record { get; private set; }

    public void Init(HeroItem item, ItemSavedData record)
    {
        (Item, Record) = (item, record);
        Show(item.Rarity.UiColor, item.ItemSprite, item.ItemName, level: record.Level);
        LevelText = $"level {record.Level}";
        _upgradableParticle.Active = HeroShortcuts.Items.IsUpgradeable(item);
        // The count is set against what the record's current level needs, so a level-up changes
        // the target too.
        ShowCount(record.CollectedCount, HeroShortcuts.Catalogue.GetItemCountToLevelUp(record.Level));
        IsEquipped = HeroShortcuts.Items.IsEquipped(item);
        CanUpgrade = HeroShortcuts.Items.IsUpgradeable(item);
        _newUnlockIndicator.Active = record.NewUnlock;
    }

    public void PlayLevelUpAnimation()
    {
        _levelUpParticle.Emit(Rng.Shared.NextInt(10) + 10, 420, Kit.Lime);
        // Starts a quarter larger and settles at normal size, so repeated calls leave the scale at
        // 1.
        ScaleTo(1, 0.6f).From(1.25f).Ease(Ease.OutBack);
    }
}
