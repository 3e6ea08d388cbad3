using Engine;

namespace Game;

/// <summary>Rewards, notes and tooltips over a home screen.</summary>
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

    private static SceneObject Over(Element element, Action action) => new()
    {
        Children = [new GalleryBackdrop(new SampleHome()), new Canvas { Order = CanvasOrder.Notifications, Children = [element] }],
        Components = [new PageAction(action)],
    };
}
