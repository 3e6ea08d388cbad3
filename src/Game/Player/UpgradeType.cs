namespace Game;

/// <summary>What the player can buy between runs, and what gates change during one.</summary>
public enum UpgradeType
{
    FireRate = 0,
    Range = 1,
    Income = 2,
    TimeMachine = 3,
    AddWarrior = 4,
    Evolve = 5,
}
