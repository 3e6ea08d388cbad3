namespace Game.Player;

/// <summary>Starts and stops the animations of all fighters, with offsets so they aren't synchronized.</summary>
public sealed class CrowdAnimationController(CrowdController crowd)
{
    public void StartRunningAnimation() => ForEachFighter(static fighter => fighter.WarriorAnimationController.StartRunningAnimation());

    public void StartIdleAnimation() => ForEachFighter(static fighter => fighter.WarriorAnimationController.StartIdleAnimation());

    public void StartAttackAnimation() => ForEachFighter(static fighter => fighter.StartAttackAnimation());

    public void StopAttackAnimation() => ForEachFighter(static fighter => fighter.WarriorAnimationController.StopAttackAnimation());

    public void PlayVictoryAnimation() => ForEachFighter(static fighter => fighter.WarriorAnimationController.StartVictoryAnimation(randomNormalizedTime: true));

    private void ForEachFighter(Action<WarriorBase> action)
    {
        foreach (var fighter in crowd.Fighters)
        {
            action(fighter);
        }
    }
}
