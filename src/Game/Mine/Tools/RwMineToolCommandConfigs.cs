using Engine;
using Game.Data;
using Game.Integration;

namespace Game.Mine;

/// <summary>Grants mine tools.</summary>
public abstract class RwMineToolCommandConfig(RewardType rewardType) : RwAdCommandConfig
{
    public int Amount = 1;

    public override IRwCommand GetCommand(Element? sourceRect) => new RWAddMineToolCommand(rewardType, Amount);

    private sealed class RWAddMineToolCommand(RewardType rewardType, float amount) : IRwCommand
    {
        public RwAdType RwAdType => RwAdType.Reward;

        public RewardType RewardType => rewardType;

        public float Amount => amount;

        public RwCommandResponse Execute()
        {
            new MineToolRewardCommand(rewardType.AsCurrencyType(), amount, RewardSource.Unset).Execute();
            return new(RwAdType, rewardType, amount);
        }
    }
}

public sealed class RwAddPickaxeCommandConfig() : RwMineToolCommandConfig(RewardType.Pickaxe);

public sealed class RwAddDrillCommandConfig() : RwMineToolCommandConfig(RewardType.Drill);

public sealed class RwAddDynamiteCommandConfig() : RwMineToolCommandConfig(RewardType.Dynamite);
