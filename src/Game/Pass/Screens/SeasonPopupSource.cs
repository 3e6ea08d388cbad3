using Game.Data;
using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>
/// Checks the season whenever the menu is entered, and announces its start and end. An end that comes with an offer waits for a calm
/// moment, or until the player opens the pass.
/// </summary>
public sealed class SeasonPopupSource : IPopupSource
{
    private bool _hasShownEnd, _isStartDue, _isEnteringMenu;

    public void InitActivatedOfferPopups(PopupController controller)
    {
        TimelinePassManager.Instance.OnPopupDue += type => Open(controller, type);
        UIManager.Instance.OnMenuEntered += () => CheckSeason(controller);
    }

    private void CheckSeason(PopupController controller)
    {
        var pass = TimelinePassManager.Instance;
        if (controller.IsCalm || !pass.IsSeasonOver || !pass.TimelinePassSeasonController.HasSeasonEndOffer)
        {
            _isEnteringMenu = true;
            pass.TrySetTimelinePassState();
            _isEnteringMenu = false;
        }

        if (_isStartDue && controller is { IsCalm: true, IsAnyPopupActive: false } && !controller.ShouldInterruptStandardPopupFlow())
        {
            _isStartDue = false;
            controller.TryTriggerPopupByType(PopupType.TimelinePassSeasonStart);
        }
    }

    /// <summary>A season is announced on a later visit if it follows the offer at the end of another, or begins when the player wants to play.</summary>
    private void Open(PopupController controller, PopupType type)
    {
        _isStartDue = type == PopupType.TimelinePassSeasonStart && (_hasShownEnd || (_isEnteringMenu && !controller.IsCalm));
        _hasShownEnd = type == PopupType.TimelinePassSeasonEnd;
        if (!_isStartDue)
        {
            controller.TryTriggerPopupByType(type);
        }
    }
}
