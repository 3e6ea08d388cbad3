using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>Checks the season whenever the menu is entered, and announces its start and end.</summary>
public sealed class SeasonPopupSource : IPopupSource
{
    public void InitActivatedOfferPopups(PopupController controller)
    {
        TimelinePassManager.Instance.OnPopupDue += controller.TryTriggerPopupByType;
        UIManager.Instance.OnMenuEntered += static () => TimelinePassManager.Instance.TrySetTimelinePassState();
    }
}
