using Game.Data;
using Game.Player;

namespace Game.Levels.Screens;

public sealed class AddWarriorUpgradeButton() : UpgradeButton(UpgradeType.AddWarrior, UIColor.Purple, "warriors", "Warriors");
