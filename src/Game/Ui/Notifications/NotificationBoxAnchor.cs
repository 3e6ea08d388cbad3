namespace Game;

/// <summary>Where on its target a notification stands.</summary>
public enum NotificationBoxAnchor
{
    Center = 0,
    Top = 1,
    Bottom = 2,
}
