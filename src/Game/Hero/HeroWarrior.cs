namespace Game;

/// <summary>The hero in the crowd.</summary>
public class HeroWarrior : WarriorBase;
