namespace Game.Levels;

public class KamikazeEnemy : ContactEnemy
{
    private KamikazeType _type;

    public override void Setup(SpawnData spawnData)
    {
        base.Setup(spawnData);
        _type = ((DungeonKamikazeEnemySpawnData)spawnData).KamikazeType;
    }

    protected override EnemyWarriorBase CreateWarrior() => new KamikazeWarrior(_type);
}
