using Game.Ui;

namespace Game.Extras;

/// <summary>A titled page without content. No panel hosts it.</summary>
public sealed class RunesTab() : PanelTabBase("RUNES");
