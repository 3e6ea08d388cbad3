using Game.Core;
using Game.Data;
using Game.Levels.Screens;

namespace Game.Modes.Screens;

public sealed class DungeonChallenge() : Challenge("DUNGEON", NavigationState.Dungeon, CurrencyType.DungeonTicket, UIColor.Purple, "dungeon", order: 1)
{
    public override GameMode Mode => GameMode.Dungeon;

    public override string ProgressText => $"Progress: {Progress.DungeonIndex + 1}-{Progress.DungeonLevelIndex + 1}";

    public override float DailyLimit => DataDailyCalculator.Tickets.Dungeon;

    public override List<RewardInfo> Rewards => Dungeon.GetRewards(Progress.DungeonLevelIndex);

    public override (float Progress, string Text)? Bar =>
        ((float)Progress.DungeonLevelIndex / Dungeon.LevelCount, $"{Dungeon.DungeonName}  {Progress.DungeonLevelIndex}/{Dungeon.LevelCount}");

    private static Dungeon Dungeon => DungeonContainer.Current.GetDungeonByIndex(Progress.DungeonIndex);

    public override void Enter() => SceneFlowManager.Instance.EnterDungeonGameFlow();
}
