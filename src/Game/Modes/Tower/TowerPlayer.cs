using Game.Core;
using Game.Levels;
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

    /// <summary>Every floor is fought with the strength of the same era.</summary>
    protected override CrowdRules GetRules(Era era) => base.GetRules(era) with { WarriorTypes = TowerConfig.Current.WarriorTypeDataForBaseStats };

    protected override void OnKilled() => controller.FailLevel();
}
