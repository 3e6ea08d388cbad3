using Engine;
using Game.Core;

namespace Game.Data;

/// <summary>Save section: install time and device preferences.</summary>
public sealed class AppUsageData : SaveableData, IDevicePreferences
{
    public DateTime firstInstallTime = Time.ToLocal(Time.UtcNow.UtcDateTime);
    public bool soundsEnabled = true;
    public bool hapticsEnabled = true;

    /// <summary>Names of the revenue milestone events already sent.</summary>
    public List<string> sendRevenueEvents = [];

    public static AppUsageData Current => DataManager.Instance.GetSaveableData<AppUsageData>();

    public override string DataKey => "AppUsageSave";

    // Explicit, because public properties are saved.
    bool IDevicePreferences.IsAudioOn
    {
        get => soundsEnabled;
        set => soundsEnabled = value;
    }

    bool IDevicePreferences.IsHapticsOn
    {
        get => hapticsEnabled;
        set => hapticsEnabled = value;
    }
}
