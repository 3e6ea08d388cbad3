namespace Game.Player;

/// <summary>Starts and stops the animations of all crowd members, with offsets so they aren't synchronized.</summary>
public sealed class CrowdAnimationController(List<Warrior> crowd, List<EliteWarrior> elites)
{
    public void StartRunningAnimation() => ForEachMember(static member => member.StartRunningAnimation());

    public void StartIdleAnimation() => ForEachMember(static member => member.StartIdleAnimation());

    public void StartAttackAnimation()
    {
        foreach (var warrior in crowd)
        {
            warrior.WarriorAnimationController.StartAttackAnimation(startFromRandomFrame: true);
        }

        foreach (var elite in elites)
        {
            elite.StartAttackAnimation();
        }
    }

    public void StopAttackAnimation() => ForEachMember(static member => member.StopAttackAnimation());

    public void PlayVictoryAnimation() => ForEachMember(static member => member.StartVictoryAnimation(randomNormalizedTime: true));

    private void ForEachMember(Action<WarriorAnimationController> action)
    {
        foreach (var warrior in crowd)
        {
            action(warrior.WarriorAnimationController);
        }

        foreach (var elite in elites)
        {
            action(elite.WarriorAnimationController);
        }
    }
}
