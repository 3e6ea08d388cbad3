using Engine;
using Game.Levels;
using Game.Player;

namespace Game.Hero;

/// <summary>The hero in the crowd.</summary>
public class HeroWarrior : EliteWarrior
{
    protected override void OnKilled(HitInfo hitInfo) => CrowdController.RemoveWarriorFromHeroes(this);
}
