/*
 * Configures the TimeMachine idle upgrade tile; UpgradeButton supplies all its behaviour.
 */
using Game.Data;
using Game.Player;

namespace Game.Screens;

public sealed class TimeMachineUpgradeButton() : UpgradeButton(UpgradeType.TimeMachine, UIColor.Blue, "time_machine", "Time Machine");
