using Game.Player;

namespace Game.Hero;

/// <summary>The hero in the crowd.</summary>
public class HeroWarrior : WarriorBase;
