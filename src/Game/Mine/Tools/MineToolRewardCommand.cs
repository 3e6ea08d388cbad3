using Game.Data;

namespace Game.Mine;

public sealed class MineToolRewardCommand(CurrencyType currencyType, float amount, RewardSource rewardSource)
    : CurrencyRewardCommand(currencyType, amount, rewardSource)
{
    protected override void Grant() => MineManager.Instance.MineCellEffectorsController.AddTool(CurrencyType, (int)Amount, updateImmediate: true);
}
