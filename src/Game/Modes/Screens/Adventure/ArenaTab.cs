using Game.Core;
using Game.Data;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>The adventure panel's third tab, which has no mode behind it.</summary>
[PanelTab(NavigationState.Battle, 2)]
public sealed class ArenaTab() : PanelTabBase("ARENA")
{
    public override ReadOnlySpan<CurrencyType> MainCurrenciesToDisplay => [CurrencyType.Diamond];

    protected override void Build() => Content.AddChildren(
        new Kit.Showcase(1000, 860) { Position = new(0, 210), Children = { new Kit.Icon("arena", 700) { Position = new(0, 40) } } },
        new Kit.Ribbon(UIColor.Red, "GATES CLOSED", 72) { Position = new(0, -210), Size = new(860, 150) },
        new Kit.Text("No fights are held in the arena.\nProve your army in Battle and Dungeon!", 48) { Position = new(0, -430), Size = new(940, 150) });
}
