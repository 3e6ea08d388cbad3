/*
 * Sets up the time machine upgrade, whose saved level is PlayerData.TimeMachineLevel.
 */
using Game.Data;
using Game.Player;

namespace Game.Ui;

public sealed class TimeMachineUpgradeButton() : UpgradeButton(UpgradeType.TimeMachine, UIColor.Blue, "time_machine", "Time machine")
{
    public override int SavedLevel => PlayerData.TimeMachineLevel;
}
