namespace Game.Levels;

public class SidestepEnemy : ContactEnemy<DungeonSidestepEnemySpawnData>
{
    protected override EnemyWarriorBase CreateWarrior() => new SidestepWarrior();
}
