using System.Globalization;
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Integration;

public sealed class RwAddDiamondCommandConfig : RwAdCommandConfig
{
    public int DiamondAmount = 5;

    public override IRwCommand GetCommand(Element? sourceRect) => new RWAddDiamondCommand(DiamondAmount);

    private sealed class RWAddDiamondCommand(int amount) : IRwCommand
    {
        public RwAdType RwAdType => RwAdType.Reward;

        public RewardType RewardType => RewardType.Diamond;

        public float Amount => amount;

        public RwCommandResponse Execute()
        {
            CurrencyType.Diamond.Credit(amount, GameMode.Any, CurrencyActionSource.Rw);
            VaskLogger.Log("Added diamond: " + amount.ToString(CultureInfo.InvariantCulture), LogCategoryType.Ads);
            OmbreluxLogger.Current.DiamondEarned("daily_reward", amount);
            return new(RwAdType, RewardType, Amount);
        }
    }
}
