namespace Game.Levels;

public class StandingEnemy : ContactEnemy<DungeonStandingEnemySpawnData>
{
    protected override EnemyWarriorBase CreateWarrior() => new StandingWarrior();
}
