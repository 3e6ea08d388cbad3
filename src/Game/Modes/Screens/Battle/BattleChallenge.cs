using Engine;
using Game.Core;
using Game.Data;
using Game.Screens;
using Game.Ui;

namespace Game.Modes.Screens;

public sealed class BattleChallenge() : Challenge("BATTLE", NavigationState.Battle, CurrencyType.BattleTicket, UIColor.Blue, "battle", order: 0)
{
    private readonly LastResult<(int Battle, int Level), List<RewardInfo>> _rewards =
        new(static next => BattleContainer.Current.GetBattleByIndex(next.Battle).GetRewards(next.Level));

    public override GameMode Mode => GameMode.Battle;

    public override string ProgressText => RecurringText.Of(
        $"Progress: {LevelData.Current.BattleIndex + 1}-{LevelData.Current.BattleLevelIndex + 1}{(IsBossLevel ? RecurringText.Of($" {"BossHeadCracked".SpriteName()}") : "")}");

    public override float DailyLimit => DataDailyCalculator.Tickets.Battle;

    public override List<RewardInfo> Rewards => _rewards.For((LevelData.Current.BattleIndex, LevelData.Current.BattleLevelIndex));

    public override Sprite? RewardBackground => IsBossLevel ? Kit.ColoredSprite("frame", UIColor.Orange) : null;

    private static bool IsBossLevel => BattleContainer.Current.GetBattleByIndex(LevelData.Current.BattleIndex).IsLastLevel(LevelData.Current.BattleLevelIndex);

    public override void Enter() => SceneFlowManager.Instance.EnterBattleGameFlow();
}
