/*
 * Writes directly to saved-data objects and to the stored backup. None of these methods calls a
 * save, so a caller that changes a field must also have the data saved if the change is to last.
 */
using Engine;
using Game.Data;

namespace Game.Extras;

/// <summary>Changes of saved fields without the events and rules of the managers that own them.</summary>
public static class SavedDataExtras
{
    public static void DeleteAllBackup(this DataManager _) => Preferences.Delete(DataManager.OMBRELUX_STORAGE_BACKUP_KEY);

    extension(EnergyData data)
    {
        // The amount is added as it is, with no cap applied here.
        public void IncrementEnergy(int amount) => data.EnergyAtLastResetDate += amount;

        public void DecrementEnergy(int amount) => data.EnergyAtLastResetDate -= amount;

        public void SetEnergy(int amount) => data.EnergyAtLastResetDate = amount;
    }

    extension(PlayerData data)
    {
        // The chained assignment gives all six levels the value 1, not 0.
        public void ResetIdleLevels() =>
            data.fireRateLevel = data.rangeLevel = data.incomeLevel = data.TimeMachineLevel = data.AddPeopleLevel = data.EvolveLevel = 1;

        public void ResetSoftCurrency() => data.money = 0;
    }

    extension(AppUsageData data)
    {
        public void SetAudioOn(bool value) => data.soundsEnabled = value;

        public void SetHapticOn(bool value) => data.hapticsEnabled = value;

        public bool HasEventSend(string eventName) => data.sendRevenueEvents.Contains(eventName);

        // HasEventSend searches this same collection, so the name counts as sent from here on.
        public void SaveSendRevenueEvent(string revenueEvent) => data.sendRevenueEvents.Add(revenueEvent);
    }
}
