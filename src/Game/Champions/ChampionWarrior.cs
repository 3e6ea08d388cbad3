namespace Game;

/// <summary>A champion in the crowd.</summary>
public class ChampionWarrior : WarriorBase;
