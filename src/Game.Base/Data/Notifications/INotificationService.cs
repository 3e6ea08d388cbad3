namespace Game.Data;

/// <summary>Schedules local notifications that appear while the game is closed.</summary>
public interface INotificationService
{
    bool IsPermissionGranted { get; }

    void Init();

    /// <param name="notifyTime">In local time.</param>
    void ScheduleNotification(string title, string message, DateTime notifyTime);

    void CancelAllScheduledNotifications();
}
