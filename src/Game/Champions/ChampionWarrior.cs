using Game.Player;

namespace Game.Champions;

/// <summary>A champion in the crowd.</summary>
public class ChampionWarrior : WarriorBase;
