using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>Checks the season whenever the menu is entered, and announces its start and end. The end comes with an offer, so it waits for a calm moment.</summary>
public sealed class SeasonPopupSource : IPopupSource
{
    public void InitActivatedOfferPopups(PopupController controller)
    {
        TimelinePassManager.Instance.OnPopupDue += controller.TryTriggerPopupByType;
        UIManager.Instance.OnMenuEntered += () =>
        {
            if (controller.IsCalm || !TimelinePassManager.Instance.IsSeasonOver)
            {
                TimelinePassManager.Instance.TrySetTimelinePassState();
            }
        };
    }
}
