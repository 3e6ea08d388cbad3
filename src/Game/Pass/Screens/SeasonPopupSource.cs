using Game.Data;
using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>Checks the season whenever the menu is entered, and announces its start and end. The end comes with an offer, so it waits for a calm moment.</summary>
public sealed class SeasonPopupSource : IPopupSource
{
    private bool _hasShownEnd, _isStartDue;

    public void InitActivatedOfferPopups(PopupController controller)
    {
        TimelinePassManager.Instance.OnPopupDue += type => Open(controller, type);
        UIManager.Instance.OnMenuEntered += () => CheckSeason(controller);
    }

    private void CheckSeason(PopupController controller)
    {
        if (controller.IsCalm || !TimelinePassManager.Instance.IsSeasonOver)
        {
            TimelinePassManager.Instance.TrySetTimelinePassState();
        }

        if (_isStartDue && controller is { IsCalm: true, IsAnyPopupActive: false })
        {
            _isStartDue = false;
            controller.TryTriggerPopupByType(PopupType.TimelinePassSeasonStart);
        }
    }

    /// <summary>A season that follows the end of another is announced on a later visit: one popup before a run is enough.</summary>
    private void Open(PopupController controller, PopupType type)
    {
        _isStartDue = type == PopupType.TimelinePassSeasonStart && _hasShownEnd;
        _hasShownEnd = type == PopupType.TimelinePassSeasonEnd;
        if (!_isStartDue)
        {
            controller.TryTriggerPopupByType(type);
        }
    }
}
