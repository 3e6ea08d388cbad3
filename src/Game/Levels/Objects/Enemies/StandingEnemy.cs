namespace Game.Levels;

public class StandingEnemy : ContactEnemy
{
    protected override EnemyWarriorBase CreateWarrior() => new StandingWarrior();
}
