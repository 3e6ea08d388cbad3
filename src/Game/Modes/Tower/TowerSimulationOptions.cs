using Game.Core;
using Game.Data;
using Game.Debugging;
using Game.Modes.Screens;
using Game.Screens;

namespace Game.Modes;

public sealed class TowerSimulationOptions() : VaskOptions("Tower")
{
    public int TargetFloorLevel { get; set => field = Math.Max(1, value); } = 1;

    private static TowerManager Tower => TowerManager.Instance;

    private static TowerGameplayController? Floor => Tower.TryGetTowerGameplayController(out var controller) ? controller : null;

    public void SetFloor()
    {
        LevelData.Current.TowerFloorIndex = TargetFloorLevel - 1;
        Tower.FundController?.RefreshRewardStepStatus();
    }

    public void LogCurrentFloor() => VaskLogger.Log($"current floor : {LevelData.Current.TowerFloorIndex}", LogCategoryType.Default);

    public void StartTower() => SceneFlowManager.Instance.EnterTowerGameFlow();

    public void AutoWinFloor() => Floor?.CompleteLevel();

    public void AutoFailFloor() => Floor?.FailLevel();

    public void ResetTowerAndFundProgression()
    {
        LevelData.Current.TowerFloorIndex = 0;
        Tower.FundController?.ResetPersistentData();
    }
}
