/*
 * Opens the shop and focuses its chests on a tap, or stops there if GoToShop returns null.
 */
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Leads to the chests in the shop.</summary>
public sealed class GoToChestsButton : Kit.Button
{
    public GoToChestsButton()
        : base(UIColor.Orange, $"{"chest_common".SpriteName()} CHESTS", 40) => Clicked += GoToChests;

    private static void GoToChests() => HeroShortcuts.GoToShop()?.FocusOnChestsContainer();
}
