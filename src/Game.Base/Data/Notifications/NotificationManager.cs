using System.Globalization;
using Engine;
using Game.Core;

namespace Game.Data;

/// <summary>Schedules local notifications if the remote config enables them.</summary>
public sealed class NotificationManager : Singleton<NotificationManager>
{
    private INotificationService? _notificationService;

    private static NotificationRemoteConfig RemoteSettings => Settings.Get<NotificationRemoteConfig>();

    public void Init()
    {
        _notificationService = null;
        if (!RemoteSettings.IsNotificationsOn)
        {
            LogMessage("Don't need to initialize notification manager because notifications are off.");
            return;
        }

        _notificationService = new DesktopNotificationService();
        _notificationService.Init();
    }

    /// <param name="notifyTime">In local time.</param>
    public void ScheduleNotification(string title, string message, DateTime notifyTime)
    {
        string date = notifyTime.ToString(CultureInfo.InvariantCulture);
        if (!RemoteSettings.IsNotificationsOn)
        {
            LogMessage($"Can't schedule a notification for date: {date} because notifications are off.");
            return;
        }

        if (_notificationService == null)
        {
            return;
        }

        var clock = AppManager.Instance.TimeService;
        if (NotificationUtils.ValidateNotifityTime(notifyTime, notifyTime - Time.ToLocal(clock.GetTimeUtc), clock))
        {
            _notificationService.ScheduleNotification(title, message, notifyTime);
            LogMessage($"Scheduled a notification for date: {date}");
        }
        else
        {
            LogMessage($"Can't schedule a notification for date: {date} because notify time lower than current time.");
        }
    }

    public bool IsPermissionGranted()
    {
        if (!RemoteSettings.IsNotificationsOn)
        {
            LogMessage("I don't care, notifications are off on remote. Returning false.");
        }

        return RemoteSettings.IsNotificationsOn && _notificationService is { IsPermissionGranted: true };
    }

    public void CancelAllScheduledNotifications()
    {
        if (!RemoteSettings.IsNotificationsOn)
        {
            LogMessage("Can't cancel notifications, notifications are off on remote.");
            return;
        }

        _notificationService?.CancelAllScheduledNotifications();
    }

    /// <summary>Debug menu command.</summary>
    public void LogCustomNotificationDelayHour() => LogMessage($"push_notification_delay_hour: {RemoteConfig.GetInt("push_notification_delay_hour", 0)}");

    public void LogPavlorNotificationDelayHour() => LogMessage($"push_delay_hour: {RemoteConfig.GetInt("push_delay_hour", 0)}");

    /// <summary>Debug menu command. Push notifications start a configured number of hours after installation.</summary>
    public void LogOmbreluxCoreIsPushEnabled()
    {
        const long Hour = 3_600_000;
        long installed = Preferences.Get(OmbreluxConstants.FIRST_OPEN_TIME, 0L);
        bool isEnabled = installed + RemoteConfig.GetInt("push_notification_delay_hour", 24) * Hour < Time.UtcNow.ToUnixTimeMilliseconds();
        LogMessage($"Ombrelux core is push enabled?: {isEnabled}");
    }

    private static void LogMessage(string message) => VaskLogger.Log(message, LogCategoryType.Default);
}
