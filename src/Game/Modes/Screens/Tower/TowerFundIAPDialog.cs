using Game.Data;
using Game.Ui;

namespace Game.Modes.Screens;

public sealed class TowerFundIAPDialog() : FundIAPDialog("TOWER FUND", UIColor.Orange, "tower")
{
    protected override TowerFundController Fund => TowerManager.Instance.FundController!;
}
