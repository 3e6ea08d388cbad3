using Game.Core;

namespace Game.Modes;

/// <summary>The crowd in the tower: it only stands and shoots.</summary>
public sealed class TowerPlayer(TowerGameplayController controller) : SideModePlayer(GameMode.Tower, StandingMovement, steers: false)
{
    protected override void OnKilled() => controller.FailLevel();
}
