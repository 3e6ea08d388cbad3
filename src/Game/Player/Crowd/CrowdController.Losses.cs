using Game.Levels;

namespace Game.Player;

/// <summary>How members die and leave the crowd.</summary>
public sealed partial class CrowdController
{
    public void KillAll(bool playFeedback)
    {
        foreach (var member in _crowd.AsEnumerable().Reverse().Concat<WarriorBase>(_elites).ToList())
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
            _player.Kill();
        }
    }

    /// <summary>Asked by a member about to die. True if the era's rules protect it as the last one; the player is then told.</summary>
    public bool TrySaveLastWarrior()
    {
        if (!_player.IsLastWarriorInvincible() || GetAliveWarriorCount() > 1)
        {
            return false;
        }

        _player.InvincibleWarriorSavedFromDeath();
        return true;
    }

    /// <summary>Of several equally weak ones, the first.</summary>
    private void KillWeakest(int count)
    {
        for (int left = Math.Min(count, _crowd.Count); left > 0 && _crowd.Count > 0; left--)
        {
            var weakest = _crowd[0];
            foreach (var warrior in _crowd)
            {
                weakest = warrior.Level < weakest.Level ? warrior : weakest;
            }

            weakest.Hit(HitInfo.Lethal(this));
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

    private bool TakeOut(WarriorBase member) =>
        member is EliteWarrior elite ? _companions.Remove(elite) && _elites.Remove(elite) : _crowd.Remove((Warrior)member);
}
