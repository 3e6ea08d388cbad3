using Engine;

namespace Game;

/// <summary>Starts the battle when its scene stands.</summary>
public sealed class BattleInitializer : Component
{
    protected override void OnCreated() => GameplayRuntimeConfig.Instance.Refresh();

    protected override void OnFirstFrame()
    {
        CurrencyManager.Instance.ResetIncomeMultipliers(CurrencyType.Coin);
        UIManager.Instance.EnterBattleMenuState();
        BattleLevelManager.Instance.Init();
        BattleLevelManager.Instance.LoadNextLevel();
    }
}
