/*
 * Describes the mine to the challenges screen by reading its state from MineManager on each
 * access, so nothing here needs refreshing; only the reward list is fixed.
 */
using Game.Core;
using Game.Data;
using Game.Modes.Screens;

namespace Game.Mine.Screens;

/// <summary>The mine's entry on the challenges screen.</summary>
public sealed class MineChallenge() : Challenge("MINE", NavigationState.Mine, CurrencyType.Pickaxe, UIColor.Red, "pickaxe", order: 3)
{
    public override bool IsFeatureActive => MineManager.Instance.IsActive;

    public override bool UsesTickets => false;

    public override string ProgressText => RecurringText.Of($"{MineManager.GetMineMeter()}m");

    /// <summary>
    /// The pickaxe limit stands in for a daily one, as the mine uses no tickets.
    /// </summary>
    public override float DailyLimit => MineManager.Instance.MineCellEffectorsController.GetPickaxeLimit();

    public override List<RewardInfo> Rewards { get; } = [new(RewardType.TalentTicket1, 0), new(RewardType.TalentTicket2, 0)];

    public override void Enter() => MineManager.Instance.EnterMineEnvironment();
}
