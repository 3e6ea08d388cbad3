using Engine;
using Game.Core;

namespace Game.Ui;

/// <summary>Shows short, horizontally centred toast messages. At most five are visible; the oldest label is reused.</summary>
public sealed class NotificationBoxController : Element
{
    private const int MaxNotificationBoxLabelCount = 5;

    /// <summary>Keeps a toast off the price or text of the element that it is about.</summary>
    private const float Clearance = NotificationBoxLabel.Height / 2 + 8;

    private readonly NotificationBoxLabel[] _notificationBoxLabels = new NotificationBoxLabel[MaxNotificationBoxLabelCount];
    private int _lastDisplayedLabelIndex;

    public NotificationBoxController() => Anchor = Anchor.Fill;

    public void Setup()
    {
        for (int i = 0; i < MaxNotificationBoxLabelCount; i++)
        {
            _notificationBoxLabels[i] = Add(new NotificationBoxLabel());
            _notificationBoxLabels[i].Setup();
        }

        UIManager.Instance.OnStateChanged += HideInRun;
        SlidingPanelsController.OnPanelChanged += Clear;
    }

    /// <param name="height">Canvas y coordinate, measured from the bottom.</param>
    public void DisplayNotification(string message, float height, float stayOnScreenDuration = NotificationBoxLabel.StayOnScreenDuration)
    {
        var label = _notificationBoxLabels[_lastDisplayedLabelIndex];
        label.SiblingIndex = int.MaxValue;
        MenuSounds.Current.Notice.Play();
        label.Init(message, new(ActualSize.X / 2, MathF.Min(height, ActualSize.Y - Clearance)), stayOnScreenDuration);
        _lastDisplayedLabelIndex = (_lastDisplayedLabelIndex + 1) % MaxNotificationBoxLabelCount;
    }

    /// <summary>Shows a message just above a target element, below it or at its centre.</summary>
    public void DisplayNotification(
        string message,
        Element target,
        NotificationBoxAnchor anchor = NotificationBoxAnchor.Top,
        float offsetY = 0,
        float stayOnScreenDuration = NotificationBoxLabel.StayOnScreenDuration) =>
        DisplayNotification(message, target.WorldPosition.Y + GetAnchorOffset(target, anchor) + offsetY, stayOnScreenDuration);

    public static float GetAnchorOffset(Element target, NotificationBoxAnchor anchor) => anchor switch
    {
        NotificationBoxAnchor.Top => target.ActualSize.Y / 2 + Clearance,
        NotificationBoxAnchor.Bottom => -target.ActualSize.Y / 2 - Clearance,
        _ => 0,
    };

    /// <summary>Call when the page that the messages are about has been left or covered.</summary>
    internal void Clear()
    {
        foreach (var label in Children) // none before the UI is set up
        {
            ((NotificationBoxLabel)label).Exit();
        }
    }

    /// <summary>Messages about the home screen would cover the road, and mean nothing there.</summary>
    private void HideInRun()
    {
        if (UIManager.Instance.CurrentState == State.InGame)
        {
            Clear();
        }
    }
}
