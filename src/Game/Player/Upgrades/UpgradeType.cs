namespace Game.Player;

/// <summary>The idle upgrades bought between runs; gates use the same types.</summary>
public enum UpgradeType
{
    FireRate = 0,
    Range = 1,
    Income = 2,
    TimeMachine = 3,
    AddWarrior = 4,
    Evolve = 5,
}
