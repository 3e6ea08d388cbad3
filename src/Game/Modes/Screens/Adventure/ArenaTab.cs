using Game.Data;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>The adventure panel's third tab, which has no mode behind it.</summary>
[PanelTab(NavigationState.Battle, 2)]
public sealed class ArenaTab() : PanelTabBase("ARENA")
{
    protected override void Build() => Content.Add(new Kit.Icon("arena", 900));
}
