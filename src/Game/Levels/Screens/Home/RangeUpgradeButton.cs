using Game.Data;
using Game.Player;
using Game.Ui;

namespace Game.Levels.Screens;

/// <summary>The only upgrade that the player keeps in the next era.</summary>
public sealed class RangeUpgradeButton : UpgradeButton
{
    public RangeUpgradeButton()
        : base(UpgradeType.Range, UIColor.Purple, "upgrade_range", "Range") =>
        MainView.Add(new Kit.Text("All eras", 24).CenterAt(68, 130, 116, 30));

    public override int SavedLevel => PlayerData.Current.rangeLevel;
}
