namespace Game.Levels;

/// <summary>A standing enemy with a sidestep animation driven by its X position.</summary>
public sealed class SidestepWarrior : StandingWarrior
{
    public override void Init(float health)
    {
        base.Init(health);
        WarriorAnimationController.SetSideStep(1);
        WarriorAnimationController.StartSideStep();
    }

    public override void DisableWarrior()
    {
        WarriorAnimationController.SetSideStep(null);
        base.DisableWarrior();
    }
}
