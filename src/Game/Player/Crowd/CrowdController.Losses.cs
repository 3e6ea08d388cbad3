using Game.Levels;

namespace Game.Player;

/// <summary>How members die and leave the crowd.</summary>
public sealed partial class CrowdController
{
    private readonly List<Warrior> _weakestFirst = new(capacity: 64);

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

    public void RemoveWarriorFromCrowd(Warrior warrior) => OnMemberRemoved(_crowd.Remove(warrior));

    public void RemoveWarriorFromCrowd(EliteWarrior elite)
    {
        _companions.Remove(elite);
        OnMemberRemoved(_elites.Remove(elite));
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

    private void KillWeakest(int count)
    {
        _weakestFirst.Clear();
        foreach (var warrior in _crowd)
        {
            int index = _weakestFirst.Count;
            while (index > 0 && _weakestFirst[index - 1].Level > warrior.Level)
            {
                index--;
            }

            _weakestFirst.Insert(index, warrior);
        }

        for (int i = 0; i < Math.Min(count, _weakestFirst.Count); i++)
        {
            _weakestFirst[i].Hit(HitInfo.Lethal(this));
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

    private void OnMemberRemoved(bool wasMember)
    {
        if (!wasMember)
        {
            return;
        }

        FormationController.AdjustCrowdPositionsWithDelay();
        if (GetAliveWarriorCount() == 0)
        {
            _player.Kill();
        }
    }
}
