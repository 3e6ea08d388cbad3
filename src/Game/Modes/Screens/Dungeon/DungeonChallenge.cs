using Game.Core;
using Game.Data;
using Game.Screens;

namespace Game.Modes.Screens;

public sealed class DungeonChallenge() : Challenge("DUNGEON", NavigationState.Dungeon, CurrencyType.DungeonTicket, UIColor.Purple, "dungeon", order: 1)
{
    private readonly LastResult<(int Dungeon, int Level), List<RewardInfo>> _rewards =
        new(static next => DungeonContainer.Current.GetDungeonByIndex(next.Dungeon).GetRewards(next.Level));

    public override GameMode Mode => GameMode.Dungeon;

    public override string ProgressText => RecurringText.Of($"Progress: {LevelData.Current.DungeonIndex + 1}-{LevelData.Current.DungeonLevelIndex + 1}");

    public override float DailyLimit => DataDailyCalculator.Tickets.Dungeon;

    public override List<RewardInfo> Rewards => _rewards.For((LevelData.Current.DungeonIndex, LevelData.Current.DungeonLevelIndex));

    public override void Enter() => SceneFlowManager.Instance.EnterDungeonGameFlow();
}
