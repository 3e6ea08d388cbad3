using Game.Ui;

namespace Game.Pass.Screens;

/// <summary>Checks the season whenever the menu is entered, and announces its start and end.</summary>
public sealed class SeasonUIListener : IUIListener
{
    public void Listen(UIManager ui)
    {
        TimelinePassManager.Instance.OnPopupDue += ui.PopupController.TryTriggerPopupByType;
        ui.OnMenuEntered += static () => TimelinePassManager.Instance.TrySetTimelinePassState();
    }
}
