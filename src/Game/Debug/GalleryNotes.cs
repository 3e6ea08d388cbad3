/*
 * Shows rewards, notes, a tooltip or a popup above the sample home screen. Each public method
 * creates its element and passes it to Over with an action, which PageAction runs on the first
 * frame, once the element is part of the scene. Popups take a longer way, through a coroutine that
 * starts the managers first.
 */
using Engine;

namespace Game;

/// <summary>Rewards, notes, tooltips and popups over a home screen.</summary>
internal static class GalleryNotes
{
    public static SceneObject Rewards()
    {
        var dialog = new RewardDisplayDialog();
        return Over(dialog, () => dialog.DisplayRewards(
        [
            (RewardType.Diamond, 150), (RewardType.MagicianChampionShard, 12), (RewardType.CommonKey, 3), (RewardType.PetFood, 400), (RewardType.Energy, 5),
        ]));
    }

    public static SceneObject Notifications()
    {
        var notes = new NotificationBoxController();
        // Comes before Over, so the box is set up by the time the action displays two notes in a
        // row.
        notes.Setup();
        return Over(notes, () =>
        {
            notes.DisplayNotification("Not enough coins!", 900, 2);
            notes.DisplayNotification("Complete level 12 to unlock this", 1100, 2);
        });
    }

    public static SceneObject Tooltip()
    {
        var tooltips = new TooltipController();
        tooltips.Setup();
        return Over(tooltips, () => tooltips.DisplayTooltip(new RewardInfo(RewardType.IdleUpgradeToken, 1), new(950, 900)));
    }

    /// <summary>
    /// Takes a factory, not a finished popup, so that its constructor runs only after the managers
    /// have started.
    /// </summary>
    public static SceneObject Popup(Func<Popup> make)
    {
        var place = new Element { Pin = Pin.Fill };
        return Over(place, () => Host.Current.Run(Open(place, make)));
    }

    /// <summary>Popups show what the managers know.</summary>
    private static IEnumerator<Wait> Open(Element place, Func<Popup> make)
    {
        yield return Wait.For(AppManager.Instance.Init());
        EnergyManager.Instance.Init();
        var popup = place.Add(make());
        // Setup and Init follow Add, so both run on a popup that is already in place.
        popup.Setup();
        popup.Init();
    }

    private static SceneObject Over(Element element, Action action) => new()
    {
        Children = [new GalleryBackdrop(new SampleHome()), new Canvas { Order = CanvasOrder.Notifications, Children = [element] }],
        Components = [new PageAction(action)],
    };
}
