using Game.Data;
using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>
/// Checks the season whenever the menu is entered, and announces its start and end. Without premium the end comes with an offer, so
/// it waits for a calm moment.
/// </summary>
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
        var pass = TimelinePassManager.Instance;
        if (controller.IsCalm || !pass.IsSeasonOver || pass is { SeasonInProgress: true, IsPremiumUser: true })
        {
            pass.TrySetTimelinePassState();
        }

        if (_isStartDue && controller is { IsCalm: true, IsAnyPopupActive: false } && !controller.ShouldInterruptStandardPopupFlow())
        {
            _isStartDue = false;
            controller.TryTriggerPopupByType(PopupType.TimelinePassSeasonStart);
        }
    }

    /// <summary>A season is announced on a later visit if it follows the offer at the end of another, or begins right after a run.</summary>
    private void Open(PopupController controller, PopupType type)
    {
        _isStartDue = type == PopupType.TimelinePassSeasonStart && (_hasShownEnd || !controller.IsCalm);
        _hasShownEnd = type == PopupType.TimelinePassSeasonEnd;
        if (!_isStartDue)
        {
            controller.TryTriggerPopupByType(type);
        }
    }
}
