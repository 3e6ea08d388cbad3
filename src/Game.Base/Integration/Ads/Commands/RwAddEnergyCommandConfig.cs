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
            var energy = EnergyManager.Instance.EnergyController;
            energy.IncrementEnergy(amount, EnergySource.RW);
            energy.OnEnergyChanged?.Invoke(energy.GetCurrentEnergy()); // energy from videos doesn't fly to its label
            return new(RwAdType, RewardType, Amount);
        }
    }
}
