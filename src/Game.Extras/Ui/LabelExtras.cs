/*
 * Small helpers for stat labels and reward views: finding stats without display data, clearing a
 * label, swapping an icon and showing currencies as rewards.
 */
using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Extras;

/// <summary>More of the labels for stats and rewards.</summary>
public static class LabelExtras
{
    /// <summary>The stats without display data.</summary>
    public static List<StatType> LogMissingStatTypes(this StatsDisplayConfig config) =>
        [.. Enum.GetValues<StatType>().Where(stat => config.GetStatDisplayData(stat) == null)];

    public static void Exit(this StatLabel label)
    {
        label.StopRolling();
        label.Text = " ";
        label.Active = false;
    }

    /// <summary>
    /// The view's VisualsParent has to be a Kit.RewardView, or the cast throws.
    /// </summary>
    public static void OverrideIcon(this RewardDisplayView view, Sprite icon) => ((Kit.RewardView)view.VisualsParent).SetIcon(icon);

    /// <summary>
    /// Converts each currency to its reward type, keeps the amount and order, and hands over to the
    /// controller's own overload.
    /// </summary>
    public static void DisplayRewards(
        this RewardDisplayController controller, List<(CurrencyType Type, float Amount)> rewardsToDisplay, List<RewardType>? excludeFromExitParticles = null) =>
        controller.DisplayRewards(rewardsToDisplay.ConvertAll(static reward => (reward.Type.AsRewardType(), reward.Amount)), excludeFromExitParticles);
}
