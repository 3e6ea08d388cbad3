namespace Game;

/// <summary>Shows notices of the game while it isn't running.</summary>
public interface INotificationService
{
    bool IsPermissionGranted { get; }

    void Init();

    /// <param name="notifyTime">A local time.</param>
    void ScheduleNotification(string title, string message, DateTime notifyTime);

    void CancelAllScheduledNotifications();
}
