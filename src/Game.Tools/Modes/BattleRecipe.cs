using static Game.Tools.BattleRow;
using static Game.Tools.WaveShape;

namespace Game.Tools;

/// <summary>The character of one battle. All recipes send about the same total enemy health and offer about the same help.</summary>
/// <param name="Density">Multiplies the number of enemies and divides their health.</param>
/// <param name="Groups">The rows of a group come in random order. A wave that is listed twice is split in two.</param>
internal sealed record BattleRecipe(float Density, WaveShape[] Shapes, BattleRow[][] Groups)
{
    private static readonly BattleRecipe[] _all =
    [
        // The colosseum teaches every piece: help and waves in turn.
        new(1, [Block, Wedge, Column, Flanks],
            [[OpeningGates], [Scouts], [UpgradeGates, WarriorBarrel], [LightWave], [CountGates, WeaponBarrel], [HeavyWave], [UpgradeGates, WarriorBarrel], [Finale]]),

        // The court sends a few strong duellists, and barrels come in pairs.
        new(0.65f, [Column, Wedge],
            [[OpeningGates], [WarriorBarrel], [Scouts], [UpgradeGates], [LightWave], [BarrelChoice, CountGates], [HeavyWave], [BarrelChoice, UpgradeGates], [Finale]]),

        // The bunker attacks in small squads, with one supply drop after each.
        new(1.1f, [Block, Column],
            [[OpeningGates], [Scouts], [WarriorBarrel], [LightWave], [UpgradeGates], [LightWave], [WeaponBarrel],
                [CountGates], [HeavyWave], [WarriorBarrel], [HeavyWave], [UpgradeGates], [Finale]]),

        // The casino has no warrior barrels: the crowd grows or shrinks by bets.
        new(0.85f, [Flanks, Wedge],
            [[OpeningGates], [Scouts], [GambleGates, UpgradeGates], [LightWave], [GambleGates, WeaponBarrel], [HeavyWave], [GambleGates], [UpgradeGates], [Finale]]),

        // The pit arms the crowd in two long pauses and then sends hordes back to back.
        new(1.3f, [Block, Flanks],
            [[OpeningGates], [WarriorBarrel, UpgradeGates], [Scouts], [LightWave], [CountGates, WeaponBarrel, WarriorBarrel, UpgradeGates], [HeavyWave], [Finale]]),
    ];

    /// <param name="battleId">From 1.</param>
    public static BattleRecipe For(int battleId) => _all[(battleId - 1) % _all.Length];

    public int CountOf(BattleRow row) => Groups.Sum(group => group.Count(other => other == row));
}
