using Engine;

namespace Game.Data;

/// <summary>Save section: energy and cap boosts.</summary>
public sealed class EnergyData : SaveableData
{
    /// <summary>The current energy; can exceed the cap.</summary>
    public int EnergyAtLastResetDate = 15;

    /// <summary>The UTC time from which regeneration cooldowns are counted.</summary>
    public DateTime LastEnergySpentTime;
    public bool IsEnergyMigratedToUtc;
    public List<EnergyCapBoost> ActiveEnergyCapBoosts = [];

    public static EnergyData Current => DataManager.Instance.GetSaveableData<EnergyData>();

    public override string DataKey => "energy_save_data";

    public override void Migrate(Version pastVersion)
    {
        if (!IsEnergyMigratedToUtc)
        {
            LastEnergySpentTime = Time.ToUtc(LastEnergySpentTime);
            IsEnergyMigratedToUtc = true;
        }
    }
}
