using Game.Champions;
using Game.Core;
using Game.Data;
using Game.Levels.Screens;
using Game.Ui;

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

    public override (float Progress, string Text)? Bar
    {
        get
        {
            if (TowerManager.Instance.FundController is { } fund && fund.IsAnyRewardClaimable())
            {
                return (1, "Fund reward ready: see Hero, Pets!");
            }

            if (GetNextChampion() is { } next)
            {
                return next;
            }

            int perStep = TowerFundConfig.Current.UnitsPerStep;
            int climbed = TowerManager.FloorIndex % perStep;
            return ((float)climbed / perStep, RecurringText.Of($"Next fund reward  {climbed}/{perStep}"));
        }
    }

    public override void Enter() => SceneFlowManager.Instance.EnterTowerGameFlow();

    /// <summary>How many of the next champion's tokens, which the tower pays, the player has; null when all champions have joined.</summary>
    private static (float Progress, string Text)? GetNextChampion()
    {
        var champions = ChampionsManager.Instance;
        if (!champions.IsFeatureUnlock || !champions.Config.TryGetNextUnlockableChampion(out var type) ||
            !champions.Config.TryGetChampion(type, out var champion) || !champions.RemoteConfig.TryGetChampionUnlockPrice(type, out float price))
        {
            return null;
        }

        float tokens = CurrencyType.ChampionUnlockToken.Balance();
        return tokens < price
            ? (tokens / price, RecurringText.Of($"{CurrencyType.ChampionUnlockToken.InlineIcon()} for the {champion.Name}:  {tokens:0}/{price:0}"))
            : (1, RecurringText.Of($"Hero > Champions: unlock the {champion.Name}!"));
    }
}
