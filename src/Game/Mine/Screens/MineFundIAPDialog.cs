using Game.Data;
using Game.Ui;

namespace Game.Mine.Screens;

public sealed class MineFundIAPDialog() : FundIAPDialog("MINE FUND", UIColor.Orange, "chest")
{
    protected override FundController Fund => MineManager.Instance.MineFundController;
}
