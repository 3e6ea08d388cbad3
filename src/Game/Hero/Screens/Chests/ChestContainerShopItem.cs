/*
 * Stacks a section header and a ChestContainer, 16 apart, and sizes itself to hold both. Init
 * reads the hero's unlock state, so an unlock shows only after it runs again; key changes in the
 * container call ReportUpdatedView.
 */
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>The shop's chest section; hidden until the hero is unlocked.</summary>
public sealed class ChestContainerShopItem : ShopItem
{
    private const float ChestsTop = ShopSectionHeader.Height + 16;

    public ChestContainerShopItem()
    {
        Size = new(FullWidth, ChestsTop + ChestContainer.Height);
        Add(new ShopSectionHeader("CHESTS").At(0, 0, FullWidth, ShopSectionHeader.Height));
        Add(Chests.At(0, ChestsTop, FullWidth, ChestContainer.Height));
        Chests.KeysChanged += ReportUpdatedView;
    }

    public ChestContainer Chests { get; } = new();

    public override void Init()
    {
        Active = HeroManager.Instance.IsHeroUnlocked;
        Chests.Init();
    }
}
