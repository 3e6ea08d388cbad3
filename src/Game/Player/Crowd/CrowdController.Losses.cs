using Game.Levels;

namespace Game.Player;

/// <summary>How members leave. A hit calls <see cref="WarriorBase.Die"/>, which reports to <see cref="RemoveWarriorFromCrowd"/>.</summary>
public sealed partial class CrowdController
{
    /// <summary>True if the era's rules protect the last fighter, and only one is left.</summary>
    public bool IsWarriorsInvincible => Player.IsLastWarriorInvincible() && GetAliveWarriorCount() < 2;

    /// <summary>Excludes companions who are no fighters, such as pets.</summary>
    public int GetAliveWarriorCount() => Warriors.Count + Companions.Count(static companion => companion is EliteWarrior);

    /// <summary>Removes the most recently added warriors.</summary>
    public void DecreaseWarriorCount(int count)
    {
        for (int i = 0; i < count && Warriors.Count > 0; i++)
        {
            Warriors[^1].Fall(HitInfo.Lethal(this), playFeedback: false);
        }

        UpdateFormation();
    }

    public void KillAll(bool playFeedback)
    {
        Fighters.ToList().ForEach(fighter => fighter.Fall(HitInfo.Lethal(this), playFeedback));
        OnPlayerKilled();
    }

    public void OnPlayerKilled() => Companions.ForEach(static companion => companion.OnPlayerKilled());

    /// <summary>Reported by a fighter that has died. Its place stays empty for a while, and the hero's in the rings for ever.</summary>
    public void RemoveWarriorFromCrowd(WarriorBase fighter)
    {
        _ = fighter is Warrior warrior ? Warriors.Remove(warrior) : Companions.Remove((EliteWarrior)fighter);
        FormationController.AdjustCrowdPositionsWithDelay();
        if (GetAliveWarriorCount() == 0)
        {
            Player.Kill();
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
