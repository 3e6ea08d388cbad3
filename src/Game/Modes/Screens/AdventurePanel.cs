using Game.Data;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>Hosts the tabs of the battle and the dungeon.</summary>
[SlidingPanel(5)]
public sealed class AdventurePanel() : TabbedPanel(NavigationState.Battle, "Battle", "battle");
