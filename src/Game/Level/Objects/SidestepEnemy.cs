namespace Game;

/// <summary>The place of an enemy who steps from side to side and takes one of the crowd with him when they meet.</summary>
public class SidestepEnemy : StandingEnemy
{
    public override void Init()
    {
        base.Init();
        GetOrAdd<SpawnableMovementController>().Init(Data.spawnableMovementData);
    }

    protected override StandingWarrior CreateWarrior() => new SidestepWarrior();
}
