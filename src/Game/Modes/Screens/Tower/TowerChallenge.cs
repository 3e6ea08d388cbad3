using Game.Core;
using Game.Data;
using Game.Screens;

namespace Game.Modes.Screens;

public sealed class TowerChallenge() : Challenge("TOWER", NavigationState.Tower, CurrencyType.TowerTicket, UIColor.Orange, "tower", order: 2)
{
    private readonly LastResult<(int Floor, bool HasMonthlyCard), List<RewardInfo>> _rewards = new(static next =>
        TowerConfig.Current.GetTowerFloorCompleteRewards(next.Floor)
            .ConvertAll(static reward => new RewardInfo(reward.CurrencyType.AsRewardType(), reward.Value))
            .FindAll(static reward => reward.RewardType != RewardType.None));

    public override bool IsFeatureActive => TowerManager.Instance.IsActive;

    public override GameMode Mode => GameMode.Tower;

    public override string ProgressText => RecurringText.Of($"Floor: {TowerManager.FloorIndex + 1}");

    public override float DailyLimit => DataDailyCalculator.Tickets.Tower;

    public override List<RewardInfo> Rewards => _rewards.For((TowerManager.FloorIndex, TowerConfig.IsPetMonthlyCardActive));

    public override void Enter() => SceneFlowManager.Instance.EnterTowerGameFlow();
}
