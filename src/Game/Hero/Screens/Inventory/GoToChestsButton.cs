using Engine;
using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Hero.Screens;

/// <summary>Leads to the chests in the shop. Its dot tells of a key to spend.</summary>
public sealed class GoToChestsButton : Kit.Button
{
    private readonly Kit.NotificationDot _indicator = new() { Anchor = Anchor.TopRight, Position = new(14) };

    public GoToChestsButton()
        : base(UIColor.Orange, $"{"chest_common".SpriteName()} CHESTS", 40)
    {
        Add(_indicator);
        Clicked += GoToChests;
    }

    public void RefreshIndicator() => _indicator.Active = HeroShortcuts.HasAnyKey;

    private static void GoToChests()
    {
        HeroShortcuts.GoToShop()?.FocusOnChestsContainer();
        Haptics.Tap();
    }
}
