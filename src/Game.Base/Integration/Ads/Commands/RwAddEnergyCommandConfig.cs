using Engine;
using Game.Data;

namespace Game.Integration;

public sealed class RwAddEnergyCommandConfig : RwAdCommandConfig
{
    public int Amount;

    public override IRwCommand GetCommand(Element? sourceRect) => new RwAddEnergyCommand(Amount);

    private sealed class RwAddEnergyCommand(int amount) : IRwCommand
    {
        public RwAdType RwAdType => RwAdType.Reward;

        public RewardType RewardType => RewardType.Energy;

        public float Amount => amount;

        public RwCommandResponse Execute()
        {
            EnergyManager.Instance.EnergyController.IncrementEnergyAndUpdateUI(amount, EnergySource.RW);
            return new(RwAdType, RewardType, Amount);
        }
    }
}
