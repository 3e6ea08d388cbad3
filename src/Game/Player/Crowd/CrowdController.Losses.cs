using Game.Levels;

namespace Game.Player;

/// <summary>
/// How fighters die and leave the crowd: a lethal hit calls <see cref="WarriorBase.Die"/>, that calls <see cref="Kill"/>, and with the last
/// fighter the crowd is <see cref="Lost"/>, which ends the run.
/// </summary>
public sealed partial class CrowdController
{
    /// <summary>Excludes companions who are no fighters, such as pets.</summary>
    public int GetAliveWarriorCount() => Warriors.Count + Companions.Count(static companion => companion is EliteWarrior);

    /// <summary>What every lethal hit on a fighter leads to.</summary>
    public void Kill(WarriorBase fighter, HitInfo hitInfo, bool playFeedback)
    {
        if (fighter.IsKilled)
        {
            return;
        }

        if (Rules.IsLastWarriorInvincible && GetAliveWarriorCount() == 1)
        {
            LastWarriorSaved?.Invoke();
        }
        else
        {
            RemoveWarriorFromCrowd(fighter, hitInfo, playFeedback);
        }
    }

    public void KillAll(bool playFeedback)
    {
        Fighters.ToList().ForEach(fighter => RemoveWarriorFromCrowd(fighter, HitInfo.Lethal(this), playFeedback));
        OnPlayerKilled();
    }

    /// <summary>Removes the most recently added warriors, even the last one.</summary>
    public void DecreaseWarriorCount(int count)
    {
        for (int i = 0; i < count && Warriors.Count > 0; i++)
        {
            RemoveWarriorFromCrowd(Warriors[^1], HitInfo.Lethal(this), playFeedback: false);
        }

        UpdateFormation();
    }

    public void OnPlayerKilled() => Companions.ForEach(static companion => companion.OnPlayerKilled());

    /// <summary>Its place stays empty for a while, and the rings keep the room that a hero had in their middle.</summary>
    private void RemoveWarriorFromCrowd(WarriorBase fighter, HitInfo hitInfo, bool playFeedback)
    {
        _ = fighter is Warrior warrior ? Warriors.Remove(warrior) : Companions.Remove((EliteWarrior)fighter);
        fighter.Fall(hitInfo, playFeedback);
        FormationController.AdjustCrowdPositionsWithDelay();
        if (GetAliveWarriorCount() == 0)
        {
            Lost?.Invoke();
        }
    }

    /// <summary>Of several equally weak ones, the first.</summary>
    private void KillWeakest(int count)
    {
        for (int left = Math.Min(count, Warriors.Count); left > 0; left--)
        {
            Warriors.MinBy(static warrior => warrior.Level)!.Hit(HitInfo.Lethal(this));
        }
    }
}
