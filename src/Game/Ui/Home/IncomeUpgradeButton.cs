namespace Game;

public sealed class IncomeUpgradeButton() : UpgradeButton(UpgradeType.Income, Tone.Green, "stat_income", "Income")
{
    public override int SavedLevel => PlayerData.incomeLevel;
}
