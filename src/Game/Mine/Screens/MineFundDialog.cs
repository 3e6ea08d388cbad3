/*
 * Ties the shared fund dialog to the mine's fund and opens the mine's own offer for the chosen
 * index.
 */
using Game.Data;
using Game.Offers;
using Game.Offers.Screens;
using Game.Ui;

namespace Game.Mine.Screens;

public sealed class MineFundDialog() : FundDialog("MINE FUND", UIColor.Orange, "m")
{
    protected override FundController Fund => MineManager.Instance.MineFundController;

    protected override void OpenOffer(int fundIndex) => UIManager.Instance.GetDialog<MineFundIAPDialog>().Init(fundIndex);
}
