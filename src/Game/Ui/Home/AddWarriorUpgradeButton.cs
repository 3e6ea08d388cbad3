/*
 * Sets up the warriors upgrade, whose saved level is PlayerData.AddPeopleLevel.
 */
using Game.Data;
using Game.Player;

namespace Game.Ui;

public sealed class AddWarriorUpgradeButton() : UpgradeButton(UpgradeType.AddWarrior, UIColor.Purple, "warriors", "Warriors")
{
    public override int SavedLevel => PlayerData.AddPeopleLevel;
}
