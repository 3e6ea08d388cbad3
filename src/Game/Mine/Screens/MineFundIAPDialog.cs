/*
 * Ties the shared purchase dialog to the same fund controller that MineFundDialog uses.
 */
using Game.Data;
using Game.Offers;
using Game.Offers.Screens;

namespace Game.Mine.Screens;

public sealed class MineFundIAPDialog() : FundIAPDialog("MINE FUND", UIColor.Orange, "chest")
{
    protected override FundController Fund => MineManager.Instance.MineFundController;
}
