namespace Game.Modes;

public sealed class BattleInitializer : SideModeInitializer
{
    protected override void LoadFirstLevel()
    {
        BattleLevelManager.Instance.Init();
        BattleLevelManager.Instance.LoadNextLevel();
    }
}
