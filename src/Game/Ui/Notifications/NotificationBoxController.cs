using System.Numerics;
using Engine;

namespace Game;

/// <summary>Shows short notes in the middle of the screen's width, for example why something can't be bought. A sixth one takes the place of the first.</summary>
public sealed class NotificationBoxController : Element
{
    private const int MaxNotificationBoxLabelCount = 5;

    private readonly NotificationBoxLabel[] _notificationBoxLabels = new NotificationBoxLabel[MaxNotificationBoxLabelCount];
    private int _lastDisplayedLabelIndex;

    public NotificationBoxController() => Pin = Pin.Fill;

    public void Setup()
    {
        for (int i = 0; i < MaxNotificationBoxLabelCount; i++)
        {
            _notificationBoxLabels[i] = Add(new NotificationBoxLabel());
            _notificationBoxLabels[i].Setup();
        }
    }

    /// <param name="height">On the canvas, from its bottom.</param>
    public void DisplayNotification(string message, float height, float stayOnScreenDuration = NotificationBoxLabel.StayOnScreenDuration)
    {
        var label = _notificationBoxLabels[_lastDisplayedLabelIndex];
        label.SiblingIndex = int.MaxValue;
        label.Init(message, new(ActualSize.X / 2, height), stayOnScreenDuration);
        _lastDisplayedLabelIndex = (_lastDisplayedLabelIndex + 1) % MaxNotificationBoxLabelCount;
    }

    /// <summary>At the height of what it is about.</summary>
    public void DisplayNotification(
        string message,
        Element target,
        NotificationBoxAnchor anchor = NotificationBoxAnchor.Top,
        float offsetY = 0,
        float stayOnScreenDuration = NotificationBoxLabel.StayOnScreenDuration) =>
        DisplayNotification(message, target.WorldPosition.Y + GetAnchorOffset(target, anchor) + offsetY, stayOnScreenDuration);

    /// <summary>The player has too few diamonds for what he pressed.</summary>
    public void DisplayNotEnoughDiamonds(Element pressed) => DisplayNotification("Not enough diamonds!", pressed);

    public static float GetAnchorOffset(Element target, NotificationBoxAnchor anchor) => anchor switch
    {
        NotificationBoxAnchor.Top => target.ActualSize.Y / 2,
        NotificationBoxAnchor.Bottom => -target.ActualSize.Y / 2,
        _ => 0,
    };
}
