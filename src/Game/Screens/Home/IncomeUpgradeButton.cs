/*
 * Configures the Income idle upgrade tile; UpgradeButton supplies all its behaviour.
 */
using Game.Data;
using Game.Player;

namespace Game.Screens;

public sealed class IncomeUpgradeButton() : UpgradeButton(UpgradeType.Income, UIColor.Green, "upgrade_income", "Income");
