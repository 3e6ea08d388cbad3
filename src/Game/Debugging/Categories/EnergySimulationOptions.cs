/*
 * Debug options that change the player's energy through the controller of EnergyManager, looked up
 * anew at each call.
 */
using Game.Core;
using Game.Data;

namespace Game.Debugging;

public sealed class EnergySimulationOptions() : VaskOptions("Energy", OptionPriority.MainFeatureSortPriority)
{
    private static EnergyController Energy => EnergyManager.Instance.EnergyController;

    public void IncrementEnergy() => Energy.IncrementEnergyAndUpdateUI(1);

    public void DecrementEnergy() => Energy.DecrementEnergy();

    public void ResetEnergy() => Energy.ResetEnergy();

    /// <summary>
    /// A timed boost: 5 more for 300 seconds, counted from the game's own clock.
    /// </summary>
    public void IncreaseEnergyCap() =>
        Energy.AddEnergyCapBoost(new EnergyCapBoost { Amount = 5, IsTimed = true, StartTime = GameClock.Now, DurationSeconds = 300 });
}
