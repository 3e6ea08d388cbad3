using Engine;

namespace Game;

/// <summary>The player's energy and what raises its cap.</summary>
public sealed class EnergyData : SaveableData
{
    /// <summary>The energy now; it may exceed the cap.</summary>
    public int EnergyAtLastResetDate = 15;

    /// <summary>Regeneration counts whole cooldowns from here, in UTC.</summary>
    public DateTime LastEnergySpentTime;
    public bool IsEnergyMigratedToUtc;
    public List<EnergyCapBoost> ActiveEnergyCapBoosts = [];

    public override string DataKey => "energy_save_data";

    public override void Migrate(Version pastVersion)
    {
        if (!IsEnergyMigratedToUtc)
        {
            LastEnergySpentTime = Time.ToUtc(LastEnergySpentTime);
            IsEnergyMigratedToUtc = true;
        }
    }

    public void IncrementEnergy(int amount) => EnergyAtLastResetDate += amount;

    public void DecrementEnergy(int amount) => EnergyAtLastResetDate -= amount;

    public void SetEnergy(int amount) => EnergyAtLastResetDate = amount;
}
