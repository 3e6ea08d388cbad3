namespace Game.Levels;

public class KamikazeEnemy : ContactEnemy<DungeonKamikazeEnemySpawnData>
{
    protected override EnemyWarriorBase CreateWarrior() => new KamikazeWarrior(Data.KamikazeType);
}
