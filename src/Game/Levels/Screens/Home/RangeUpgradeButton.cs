using Game.Data;
using Game.Player;

namespace Game.Levels.Screens;

public sealed class RangeUpgradeButton() : UpgradeButton(UpgradeType.Range, UIColor.Purple, "upgrade_range", "Range")
{
    public override int SavedLevel => PlayerData.rangeLevel;
}
