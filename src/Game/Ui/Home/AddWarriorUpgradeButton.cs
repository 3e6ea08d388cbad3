namespace Game;

public sealed class AddWarriorUpgradeButton() : UpgradeButton(UpgradeType.AddWarrior, Tone.Purple, "stat_crowd", "Warriors")
{
    public override int SavedLevel => PlayerData.AddPeopleLevel;
}
