namespace Game.Tools;

/// <summary>What comes down the arena in one row of a battle level.</summary>
internal enum BattleRow
{
    /// <summary>The first count gates, which turn the lone warrior into a crowd.</summary>
    OpeningGates,
    CountGates,

    /// <summary>Count gates with a larger gain and a much larger loss.</summary>
    GambleGates,
    UpgradeGates,
    WarriorBarrel,
    WeaponBarrel,

    /// <summary>A warrior barrel and a weapon barrel side by side.</summary>
    BarrelChoice,
    Scouts,
    LightWave,
    HeavyWave,

    /// <summary>The largest wave, or the boss in a battle's last level.</summary>
    Finale,
}
