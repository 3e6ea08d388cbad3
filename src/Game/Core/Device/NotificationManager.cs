/*
 * Puts the desktop notification service behind a remote switch. Init creates the service only when
 * the switch is on, while the other public methods read the switch again at each call. Turning it
 * off therefore works at once, but turning it on needs another Init. Scheduling also needs the
 * clock that AppManager.Init chooses.
 */
using System.Globalization;
using Engine;

namespace Game;

/// <summary>Has notices shown at their time, if that is switched on from afar.</summary>
public sealed class NotificationManager : Singleton<NotificationManager>
{
    private INotificationService? _notificationService;

    private static NotificationRemoteConfig RemoteConfig => ConfigurationManager.Instance.ConfigurationSO.NotificationRemoteConfig;

    public void Init()
    {
        // Dropped first, so that a repeated Init with the switch off doesn't keep the earlier
        // service.
        _notificationService = null;
        if (!RemoteConfig.IsNotificationsOn)
        {
            Write("Don't need to initialize notification manager because notifications are off.");
            return;
        }

        _notificationService = new DesktopNotificationService();
        _notificationService.Init();
    }

    /// <param name="notifyTime">A local time.</param>
    public void ScheduleNotification(string title, string message, DateTime notifyTime)
    {
        string date = notifyTime.ToString(CultureInfo.InvariantCulture);
        if (!RemoteConfig.IsNotificationsOn)
        {
            Write($"Can't schedule a notification for date: {date} because notifications are off.");
            return;
        }

        // The switch is on but Init made no service, for instance because it ran while the switch
        // was off. The request is dropped without a log line.
        if (_notificationService == null)
        {
            return;
        }

        var clock = AppManager.Instance.TimeService;
        // The clock gives UTC and notifyTime is local, so the clock is converted before
        // subtracting: 15:00 against a local 14:30 leaves 30 minutes.
        if (NotificationUtils.ValidateNotifityTime(notifyTime, notifyTime - Time.ToLocal(clock.GetTimeUtc), clock))
        {
            _notificationService.ScheduleNotification(title, message, notifyTime);
            Write($"Scheduled a notification for date: {date}");
        }
        else
        {
            Write($"Can't schedule a notification for date: {date} because notify time lower than current time.");
        }
    }

    public bool IsPermissionGranted()
    {
        if (!RemoteConfig.IsNotificationsOn)
        {
            Write("I don't care, notifications are off on remote. Returning false.");
        }

        // Without a service from Init the pattern fails on null and the answer is false.
        return RemoteConfig.IsNotificationsOn && _notificationService is { IsPermissionGranted: true };
    }

    public void CancelAllScheduledNotifications()
    {
        if (!RemoteConfig.IsNotificationsOn)
        {
            Write("Can't cancel notifications, notifications are off on remote.");
            return;
        }

        _notificationService?.CancelAllScheduledNotifications();
    }

    private static void Write(string message) => VaskLogger.Log(message, LogCategoryType.Default);
}
