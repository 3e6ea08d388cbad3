using Game.Ui;

namespace Game.Extras;

/// <summary>A third tab for the adventure panel, without a mode behind it yet. Mark it with <c>[PanelTab(NavigationState.Battle, 2)]</c> to show it.</summary>
public sealed class ArenaTab() : PanelTabBase("ARENA")
{
    protected override void Build() => Content.Add(new Kit.Icon("arena", 900));
}
