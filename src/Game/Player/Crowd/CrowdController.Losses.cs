using Game.Levels;

namespace Game.Player;

/// <summary>How many fighters are left, and how they die and leave the crowd.</summary>
public sealed partial class CrowdController
{
    /// <summary>Excludes companions who are no fighters, such as pets.</summary>
    public int GetAliveWarriorCount() => _crowd.Count + _companions.Count(static companion => companion is EliteWarrior);

    /// <summary>Removes the most recently added warriors.</summary>
    public void DecreaseWarriorCount(int count)
    {
        for (int i = 0; i < count && _crowd.Count > 0; i++)
        {
            Remove(_crowd[^1], playFeedback: false);
        }

        UpdateFormation();
    }

    public void KillAll(bool playFeedback)
    {
        foreach (var member in _crowd.AsEnumerable().Reverse().Concat<WarriorBase>(_companions.OfType<EliteWarrior>()).ToList())
        {
            Remove(member, playFeedback);
        }

        OnPlayerKilled();
    }

    public void OnPlayerKilled() => _companions.ForEach(static companion => companion.OnPlayerKilled());

    /// <summary>Reported by a member that has died.</summary>
    public void RemoveWarriorFromCrowd(WarriorBase member)
    {
        if (!TakeOut(member))
        {
            return;
        }

        FormationController.AdjustCrowdPositionsWithDelay();
        if (GetAliveWarriorCount() == 0)
        {
            Player.Kill();
        }
    }

    /// <summary>Asked by a member about to die. True if the era's rules protect it as the last one; the player is then told.</summary>
    public bool TrySaveLastWarrior()
    {
        if (!Player.IsLastWarriorInvincible() || GetAliveWarriorCount() > 1)
        {
            return false;
        }

        Player.InvincibleWarriorSavedFromDeath();
        return true;
    }

    /// <summary>Of several equally weak ones, the first.</summary>
    private void KillWeakest(int count)
    {
        for (int left = Math.Min(count, _crowd.Count); left > 0; left--)
        {
            _crowd.MinBy(static warrior => warrior.Level)!.Hit(HitInfo.Lethal(this));
        }
    }

    /// <summary>Destroys an invincible member too; otherwise it would keep running and shooting outside the crowd.</summary>
    private void Remove(WarriorBase member, bool playFeedback)
    {
        member.Die(HitInfo.Lethal(this), playFeedback);
        if (!member.IsKilled)
        {
            TakeOut(member);
            member.Destroy();
        }
    }

    private bool TakeOut(WarriorBase member) => member is Warrior warrior ? _crowd.Remove(warrior) : _companions.Remove((EliteWarrior)member);
}
