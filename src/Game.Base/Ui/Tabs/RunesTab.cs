namespace Game.Ui;

/// <summary>A titled page without content. No panel hosts it.</summary>
public sealed class RunesTab() : PanelTabBase("RUNES");
