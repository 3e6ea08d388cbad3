using Game.Levels.Screens;
using Game.Ui;

namespace Game.Extras;

/// <summary>The era unlock screen for opening by hand. No state lists it, and it pays only rewards that are still owed.</summary>
[UIScreen(ScreenLayer.Panels)]
public sealed class EraUnlockView : EraUnlockPanel, IPanel;
