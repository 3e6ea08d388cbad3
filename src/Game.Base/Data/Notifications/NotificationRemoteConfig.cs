namespace Game.Data;

/// <summary>The notification switch and message texts.</summary>
public sealed class NotificationRemoteConfig
{
    public bool IsNotificationsOn = true;

    public string EnergyNotificationTitle { get; private set; } = "⚡ Your energy is filled!";

    public string EnergyNotificationMessage { get; private set; } = "Come back and keep playing!";

    public void Init()
    {
        IsNotificationsOn = RemoteConfig.GetBool("custom_push_notifications_on", IsNotificationsOn);
        EnergyNotificationTitle = RemoteConfig.Get("energy_notification_title", EnergyNotificationTitle);
        EnergyNotificationMessage = RemoteConfig.Get("energy_notification_message", EnergyNotificationMessage);
    }
}
