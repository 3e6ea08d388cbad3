/*
 * Sets up the income upgrade, whose saved level is PlayerData.incomeLevel.
 */
using Game.Data;
using Game.Player;

namespace Game.Ui;

public sealed class IncomeUpgradeButton() : UpgradeButton(UpgradeType.Income, UIColor.Green, "upgrade_income", "Income")
{
    public override int SavedLevel => PlayerData.incomeLevel;
}
