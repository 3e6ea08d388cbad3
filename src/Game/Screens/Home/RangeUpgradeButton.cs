using Game.Data;
using Game.Player;

namespace Game.Screens;

/// <summary>The only upgrade that the player keeps in the next era.</summary>
public sealed class RangeUpgradeButton() : UpgradeButton(UpgradeType.Range, UIColor.Purple, "upgrade_range", "Range");
