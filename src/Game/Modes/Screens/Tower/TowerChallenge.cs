using Game.Core;
using Game.Data;
using Game.Levels.Screens;

namespace Game.Modes.Screens;

public sealed class TowerChallenge() : Challenge("TOWER", NavigationState.Tower, CurrencyType.TowerTicket, UIColor.Orange, "tower", order: 2)
{
    public override bool IsFeatureActive => TowerManager.Instance.IsActive;

    public override GameMode Mode => GameMode.Tower;

    public override string ProgressText => $"Floor: {TowerManager.FloorIndex + 1}";

    public override float DailyLimit => DataDailyCalculator.Tickets.Tower;

    public override List<RewardInfo> Rewards => TowerConfig.Current.GetTowerFloorCompleteRewards(TowerManager.FloorIndex)
        .ConvertAll(static reward => new RewardInfo(reward.CurrencyType.AsRewardType(), reward.Value))
        .FindAll(static reward => reward.RewardType != RewardType.None);

    public override (float Progress, string Text)? Bar
    {
        get
        {
            if (TowerManager.Instance.FundController is { } fund && fund.IsAnyRewardClaimable())
            {
                return (1, "Fund reward ready: see Hero, Pets!");
            }

            int perStep = TowerFundConfig.Current.UnitsPerStep;
            int climbed = TowerManager.FloorIndex % perStep;
            return ((float)climbed / perStep, $"Next fund reward  {climbed}/{perStep}");
        }
    }

    public override void Enter() => SceneFlowManager.Instance.EnterTowerGameFlow();
}
