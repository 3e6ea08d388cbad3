/*
 * Debug options that schedule test notifications and log the permission and delay settings. The
 * scheduling methods all go through Schedule, which turns a delay in seconds into a local time.
 */
using Engine;
using Game.Core;
using Game.Data;

namespace Game.Debugging;

public sealed class NotificationSimulationOptions() : VaskOptions("Notification", OptionPriority.InfrequentSortPriority)
{
    private const string Title = "Test Scheduled Title";

    private static NotificationManager Manager => NotificationManager.Instance;

    public void ScheduleNotification5SecLater() => Schedule(Title, "This is test scheduled for 5 seconds notification", 5);

    public void ScheduleNotification1MinLater() => Schedule(Title, "This is test scheduled for 1 minute notification", 60);

    public void LogPermission() =>
        VaskLogger.Log($"Is permission granted for notifications?: {Manager.IsPermissionGranted()}", LogCategoryType.Default);

    public void LogCustomNotificationDelayHour() => Manager.LogCustomNotificationDelayHour();

    public void LogOmbreluxCoreIsPushEnabled() => Manager.LogOmbreluxCoreIsPushEnabled();

    public void LogPavlorNotificationDelayHour() => Manager.LogPavlorNotificationDelayHour();

    /// <summary>
    /// A delay of 0 asks for the present moment, which tries how the manager deals with a time that
    /// is already due.
    /// </summary>
    public void ScheduleNotificationForDateTimeNow() => Schedule("Error", "Error error", 0);

    /// <summary>
    /// Converts to local time before adding the delay, so the manager receives a local time, not
    /// UTC.
    /// </summary>
    private static void Schedule(string title, string message, int seconds) =>
        Manager.ScheduleNotification(title, message, Time.ToLocal(Time.UtcNow.UtcDateTime).AddSeconds(seconds));
}
