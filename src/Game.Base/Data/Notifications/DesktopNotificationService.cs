namespace Game.Data;

/// <summary>Only records notifications: the desktop cannot show them while the game is closed.</summary>
public sealed class DesktopNotificationService : INotificationService
{
    private readonly List<(string Title, string Message, DateTime NotifyTime)> _scheduled = [];

    public IReadOnlyList<(string Title, string Message, DateTime NotifyTime)> Scheduled => _scheduled;

    public bool IsPermissionGranted => true;

    public void Init() { }

    public void ScheduleNotification(string title, string message, DateTime notifyTime) => _scheduled.Add((title, message, notifyTime));

    public void CancelAllScheduledNotifications() => _scheduled.Clear();
}
