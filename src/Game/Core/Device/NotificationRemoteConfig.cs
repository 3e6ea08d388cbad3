/*
 * Holds the notification switch and the energy notice's texts, with built-in values until Init
 * reads the remote ones.
 */
namespace Game;

/// <summary>Whether the game sends notices, and what they say.</summary>
public sealed class NotificationRemoteConfig
{
    public bool IsNotificationsOn;

    public string EnergyNotificationTitle { get; private set; } = "⚡ Your energy is filled!";

    public string EnergyNotificationMessage { get; private set; } = "Come back and keep playing!";

    public void Init()
    {
        // Each call passes in the present value, so a repeated Init starts from the previous
        // results, not the built-in ones.
        IsNotificationsOn = RemoteConfig.GetBool("custom_push_notifications_on", IsNotificationsOn);
        EnergyNotificationTitle = RemoteConfig.Get("energy_notification_title", EnergyNotificationTitle);
        EnergyNotificationMessage = RemoteConfig.Get("energy_notification_message", EnergyNotificationMessage);
    }
}
