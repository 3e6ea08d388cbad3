using Engine;
using Game.Core;

namespace Game.Data;

/// <summary>Notifies the player while the game runs in the background. The desktop can't show anything for a closed game.</summary>
public sealed class DesktopNotificationService : INotificationService
{
    public bool IsPermissionGranted => true;

    public void Init() { }

    public void ScheduleNotification(string title, string message, DateTime notifyTime) =>
        Desktop.ScheduleNotice($"{title} {message}", Time.ToUtc(notifyTime) - GameClock.Now);

    public void CancelAllScheduledNotifications() => Desktop.CancelNotices();
}
