using Engine;

namespace Game;

/// <summary>Starts the dungeon when its scene stands.</summary>
public sealed class DungeonInitializer : Component
{
    protected override void OnCreated() => GameplayRuntimeConfig.Instance.Refresh();

    protected override void OnFirstFrame()
    {
        CurrencyManager.Instance.ResetIncomeMultipliers(CurrencyType.Coin);
        UIManager.Instance.EnterBattleMenuState();
        DungeonLevelManager.Instance.Init();
        DungeonLevelManager.Instance.LoadNextLevel();
    }
}
