using Engine;
using Game.Data;

namespace Game.Core;

/// <summary>Save section: install time and device preferences.</summary>
public sealed class AppUsageData : SaveableData
{
    public DateTime firstInstallTime = Time.ToLocal(Time.UtcNow.UtcDateTime);
    public bool soundsEnabled = true;
    public bool hapticsEnabled = true;

    /// <summary>Names of the revenue milestone events already sent.</summary>
    public List<string> sendRevenueEvents = [];

    public override string DataKey => "AppUsageSave";

    public void SetAudioOn(bool value) => soundsEnabled = value;

    public void SetHapticOn(bool value) => hapticsEnabled = value;

    public bool HasEventSend(string eventName) => sendRevenueEvents.Contains(eventName);

    public void SaveSendRevenueEvent(string revenueEvent) => sendRevenueEvents.Add(revenueEvent);
}
