namespace Game;

public sealed class IncomeUpgradeButton() : UpgradeButton(UpgradeType.Income, UIColor.Green, "stat_income", "Income")
{
    public override int SavedLevel => PlayerData.incomeLevel;
}
