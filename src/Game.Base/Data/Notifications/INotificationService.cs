namespace Game.Data;

/// <summary>Schedules local notifications that appear while the game is not in the foreground.</summary>
public interface INotificationService
{
    bool IsPermissionGranted { get; }

    void Init();

    /// <param name="notifyTime">In local time.</param>
    void ScheduleNotification(string title, string message, DateTime notifyTime);

    void CancelAllScheduledNotifications();
}
