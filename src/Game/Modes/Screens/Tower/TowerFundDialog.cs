using Game.Data;
using Game.Ui;

namespace Game.Modes.Screens;

public sealed class TowerFundDialog() : FundDialog("TOWER FUND", UIColor.Orange, "tower", stepPostfix: "", stepPrefix: "floor")
{
    protected override TowerFundController Fund => TowerManager.Instance.FundController!;

    protected override void OpenOffer(int fundIndex) => UIManager.Instance.GetDialog<TowerFundIAPDialog>().Init(fundIndex);
}
