using Game.Core;
using Game.Player;

namespace Game.Modes;

/// <summary>The crowd in the tower. It stands at the world's origin and only shoots.</summary>
public sealed class TowerPlayer(TowerGameplayController controller) : SideModePlayer(GameMode.Tower, PlayerMovementSettings.Current)
{
    public override void StartPlaying()
    {
        Crowd.CrowdAnimationController.StartAttackAnimation();
        Crowd.LockRefresh();
    }

    protected override void OnKilled() => controller.FailLevel();
}
