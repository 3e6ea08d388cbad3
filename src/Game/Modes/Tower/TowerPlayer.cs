using Game.Core;

namespace Game.Modes;

/// <summary>The crowd in the tower. It stands at the world's origin and only moves sideways.</summary>
public sealed class TowerPlayer(TowerGameplayController controller) : SideModePlayer(GameMode.Tower, StandStill(Reach))
{
    /// <summary>Keeps a small crowd on the terrace.</summary>
    private const float Reach = 3.7f;

    /// <summary>Only the boss can strike him down.</summary>
    public override bool IsLastWarriorInvincible() => true;

    protected override void OnKilled() => controller.FailLevel();
}
