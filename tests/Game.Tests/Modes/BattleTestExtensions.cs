using Engine;
using Game.Modes;
using Game.Modes.Screens;
using Game.Screens;

namespace Game.Tests.Modes;

internal static class BattleTestExtensions
{
    /// <param name="battle">Zero-based, like the level.</param>
    public static BattleLevelManager EnterBattle(this TestGame game, int battle = 0, int level = 0)
    {
        game.LevelData.BattleIndex = battle;
        game.LevelData.BattleLevelIndex = level;
        var previous = ChallengeRun.Current;
        SceneFlowManager.Instance.EnterBattleGameFlow();
        game.WaitUntil(() => ChallengeRun.Current is { IsReady: true } run && run != previous);
        return BattleLevelManager.Instance;
    }

    /// <summary>Starts the level with only the given objects on the road, and holds the crowd's fire.</summary>
    public static void StartWithOnly(this BattleLevelManager manager, params SceneObject[] kept)
    {
        foreach (var item in manager.CurrentLevel.Children.OfType<Game.Levels.Spawnable>().Except(kept).ToList())
        {
            item.DestroyNow();
        }

        manager.StartLevel();
        manager.BattlePlayer.GetCrowdController().CrowdAnimationController.StopAttackAnimation();
    }

    public static List<T> FindAll<T>(this BattleLevelManager manager)
        where T : class
    {
        var found = new List<T>();
        manager.CurrentLevel.FindAllInTree(found);
        return found;
    }
}
