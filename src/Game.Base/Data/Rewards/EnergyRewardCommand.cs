/*
 * Passes whole energy units to the given controller and reports the same truncated number, so 2.9
 * both requests and displays 2.
 */
namespace Game.Data;

/// <summary>Grants energy; fractional amounts are truncated.</summary>
public sealed class EnergyRewardCommand(float amount, RewardSource rewardSource, EnergyController energyController) : IRewardCommand
{
    public (RewardType RewardType, float Amount, RewardSource RewardSource) Execute()
    {
        energyController.IncrementEnergy((int)amount, rewardSource.AsEnergySource());
        return (RewardType.Energy, (int)amount, rewardSource);
    }
}
