using Game.Data;
using Game.Ui;

namespace Game.Progression.Screens;

/// <summary>Hosts the tabs of the cards, the abilities and the talents.</summary>
[SlidingPanel(2)]
public sealed class CardsPanel() : TabbedPanel(NavigationState.Cards, "Cards", "cards");
