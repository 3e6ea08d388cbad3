/*
 * Configures the AddWarrior idle upgrade tile; UpgradeButton supplies all its behaviour.
 */
using Game.Data;
using Game.Player;

namespace Game.Screens;

public sealed class AddWarriorUpgradeButton() : UpgradeButton(UpgradeType.AddWarrior, UIColor.Purple, "warriors", "Warriors");
