namespace Game.Ui;

/// <summary>The point of the target element at which a notification appears.</summary>
public enum NotificationBoxAnchor
{
    Center = 0,
    Top = 1,
    Bottom = 2,
}
