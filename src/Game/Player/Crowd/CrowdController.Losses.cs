using Engine;
using Game.Levels;

namespace Game.Player;

/// <summary>How members die and leave the crowd.</summary>
public sealed partial class CrowdController
{
    /// <summary>Raised when a member has died, with what killed it.</summary>
    public event Action<SceneObject?>? MemberFell;

    /// <summary>True while only one fighter is left and the era's rules protect the last one.</summary>
    public bool IsWarriorsInvincible => _player.IsLastWarriorInvincible() && GetAliveWarriorCount() < 2;

    public void KillAll(bool playFeedback)
    {
        foreach (var member in _crowd.AsEnumerable().Reverse().Concat<WarriorBase>(_elites).ToList())
        {
            Remove(member, playFeedback);
        }

        _crowd.Clear();
        _companions.RemoveAll(static companion => companion is EliteWarrior);
        _elites.Clear();
        OnPlayerKilled();
    }

    public void OnPlayerKilled() => _companions.ForEach(static companion => companion.OnPlayerKilled());

    public void RemoveWarriorFromCrowd(Warrior warrior, HitInfo hit) => OnMemberRemoved(_crowd.Remove(warrior), hit);

    public void RemoveWarriorFromCrowd(EliteWarrior elite, HitInfo hit)
    {
        _companions.Remove(elite);
        OnMemberRemoved(_elites.Remove(elite), hit);
    }

    public void InvincibleWarriorSavedFromDeath() => _player.InvincibleWarriorSavedFromDeath();

    /// <summary>Asked by a member about to die. True if it survives as the protected last one; the player is then told.</summary>
    public bool TrySaveLastWarrior()
    {
        if (!IsWarriorsInvincible)
        {
            return false;
        }

        InvincibleWarriorSavedFromDeath();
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
            member.Destroy();
        }
    }

    private void OnMemberRemoved(bool wasMember, HitInfo hit)
    {
        if (!wasMember)
        {
            return;
        }

        if (IsRefreshLocked)
        {
            MemberFell?.Invoke(hit.Source);
        }

        FormationController.AdjustCrowdPositionsWithDelay();
        if (GetAliveWarriorCount() == 0)
        {
            _player.Kill();
        }
    }
}
