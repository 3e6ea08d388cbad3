namespace Game;

/// <summary>Waits for the crowd to run into him.</summary>
public class StandingWarrior : RoadEnemyWarrior
{
    public virtual void Init(float health)
    {
        SetHealth(health);
        WarriorAnimationController.StartIdleAnimation();
        WarriorAnimationController.StartAttackAnimation(startFromRandomFrame: true); // he only threatens: his shooter never starts
    }

    public override void Interact(IPlayer player)
    {
        if (!_isKilled)
        {
            FallWithOneOf(player);
        }
    }
}
