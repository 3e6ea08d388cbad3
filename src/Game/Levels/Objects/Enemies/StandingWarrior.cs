namespace Game.Levels;

/// <summary>A stationary enemy that kills one warrior on contact.</summary>
public class StandingWarrior : EnemyWarriorBase
{
    public override void Init(float health)
    {
        base.Init(health);
        WarriorVisualsController.ToggleWeapon(false);
        WarriorAnimationController.StartIdleAnimation();
        WarriorAnimationController.StartAttackAnimation(); // visual only: the shooter is never initialized
    }

    public override void Interact(IPlayer player) => TradeLives(player, 1, killer: this);
}

/// <summary>A standing enemy with a sidestep animation driven by its X position.</summary>
public sealed class SidestepWarrior : StandingWarrior
{
    public override void Init(float health)
    {
        base.Init(health);
        WarriorAnimationController.SetSideStep(1);
        WarriorAnimationController.StartSideStep();
    }
}
