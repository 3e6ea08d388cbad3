/*
 * Grants a mine tool by adding the reward's amount to the mine's effectors controller, where the
 * currency type picks the tool.
 */
using Game.Mine;

namespace Game.Data;

public sealed class MineToolRewardCommand(CurrencyType currencyType, float amount, RewardSource rewardSource)
    : CurrencyRewardCommand(currencyType, amount, rewardSource)
{
    protected override void Grant()
    {
        var tools = MineManager.Instance.MineCellEffectorsController;
        switch (CurrencyType)
        {
            case CurrencyType.Pickaxe:
                // The cast drops the fraction: 2.9 adds 2.
                tools.AddPickaxe((int)Amount, updateImmediate: true);
                break;
            case CurrencyType.Drill:
                tools.AddDrill((int)Amount, updateImmediate: true);
                break;
            // Any currency type without a case of its own is granted as dynamite.
            default:
                tools.AddDynamite((int)Amount, updateImmediate: true);
                break;
        }
    }
}
