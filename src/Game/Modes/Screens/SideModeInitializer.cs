using Engine;
using Game.Data;
using Game.Ui;

namespace Game.Modes.Screens;

/// <summary>Starts a side mode on the first frame after its scene is built.</summary>
public abstract class SideModeInitializer : Component
{
    protected override void OnFirstFrame()
    {
        CurrencyManager.Instance.ResetIncomeMultipliers(CurrencyType.Coin);
        UIManager.Instance.EnterBattleMenuState();
        LoadFirstLevel();
    }

    protected abstract void LoadFirstLevel();
}
