namespace Game.Levels;

public class SidestepEnemy : ContactEnemy
{
    public override void Init()
    {
        base.Init();
        GetOrAdd<SpawnableMovementController>().Init(Data.spawnableMovementData);
    }

    protected override EnemyWarriorBase CreateWarrior() => new SidestepWarrior();
}
