using Game.Data;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>Hosts the list of side modes.</summary>
[SlidingPanel(4)]
public sealed class ChallengesPanel() : TabbedPanel(NavigationState.Challenges, "Challenges", "challenges");
