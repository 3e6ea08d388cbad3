using Game.Levels;
using Game.Player;

namespace Game.Champions;

/// <summary>A champion in the crowd.</summary>
public class ChampionWarrior : EliteWarrior
{
    protected override void OnKilled(HitInfo hitInfo) => CrowdController.RemoveWarriorFromChampions(this);
}
