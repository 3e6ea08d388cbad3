namespace Game.Levels;

/// <summary>Spawns an enemy that moves from side to side and kills one warrior on contact.</summary>
public class SidestepEnemy : StandingEnemy
{
    public override void Init()
    {
        base.Init();
        GetOrAdd<SpawnableMovementController>().Init(Data.spawnableMovementData);
    }

    protected override StandingWarrior CreateWarrior() => new SidestepWarrior();
}
