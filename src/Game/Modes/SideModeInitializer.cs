using Engine;

namespace Game;

/// <summary>Starts a side mode when its scene stands.</summary>
public abstract class SideModeInitializer : Component
{
    protected override void OnCreated() => GameplayRuntimeConfig.Instance.Refresh();

    protected override void OnFirstFrame()
    {
        CurrencyManager.Instance.ResetIncomeMultipliers(CurrencyType.Coin);
        UIManager.Instance.EnterBattleMenuState();
        LoadFirstLevel();
    }

    protected abstract void LoadFirstLevel();
}
