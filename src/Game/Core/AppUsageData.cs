using Engine;

namespace Game;

/// <summary>When the game came to this device, and how the player wants it to behave there.</summary>
public sealed class AppUsageData : SaveableData
{
    public DateTime firstInstallTime = Time.ToLocal(Time.UtcNow.UtcDateTime);
    public bool soundsEnabled = true;
    public bool hapticsEnabled = true;

    /// <summary>Revenue milestones that were recorded already.</summary>
    public List<string> sendRevenueEvents = [];

    public override string DataKey => "AppUsageSave";

    public void SetAudioOn(bool value) => soundsEnabled = value;

    public void SetHapticOn(bool value) => hapticsEnabled = value;

    public bool HasEventSend(string eventName) => sendRevenueEvents.Contains(eventName);

    public void SaveSendRevenueEvent(string revenueEvent) => sendRevenueEvents.Add(revenueEvent);
}
