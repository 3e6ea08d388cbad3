using static Game.Tools.BattlePrize;
using static Game.Tools.BattleWave;
using static Game.Tools.WaveShape;

namespace Game.Tools;

/// <summary>The character of one battle.</summary>
/// <param name="Density">Multiplies the number of enemies and divides their health.</param>
/// <param name="Barrels">Multiplies the health of the barrels.</param>
/// <param name="Waves">Multiplies the health of the enemies, by level, so that each level asks for a little more strength than the one before.</param>
/// <param name="Groups">The beats of a group come in random order.</param>
internal sealed record BattleRecipe(float Density, float Barrels, float[] Waves, WaveShape[] Shapes, BattleBeat[][] Groups)
{
    private static readonly BattleRecipe[] _all =
    [
        // The colosseum teaches every piece.
        new(1, 0.6f, [0.23f, 0.77f, 0.71f, 0.27f, 0.44f], [Block, Wedge, Column, Flanks],
        [
            [new(Warriors, Recruits, Squad)],
            [new(ShotRange, FireRate, Horde), new(Recruits, FireRate, Squad)],
            [new(Warriors, Weapon, Horde), new(ShotRange, FireRate, Squad), new(Loss, Warriors, None)],
            [new(Recruits, FireRate, Finale)],
        ]),

        // The court sends a few strong duellists, and barrels come in pairs.
        new(0.65f, 0.6f, [0.13f, 0.13f, 0.27f, 0.17f, 0.2f], [Column, Wedge],
        [
            [new(Warriors, Recruits, Squad)],
            [new(Recruits, FireRate, Squad), new(ShotRange, FireRate, Horde), new(Loss, Warriors, None)],
            [new(Recruits, Weapon, Squad), new(ShotRange, FireRate, Squad)],
            [new(Recruits, FireRate, Finale)],
        ]),

        // The bunker attacks in small squads, with one supply drop before each.
        new(1.1f, 0.55f, [0.09f, 0.13f, 0.23f, 0.17f, 0.1f], [Block, Column],
        [
            [new(Warriors, Recruits, Squad)],
            [new(ShotRange, FireRate, Horde), new(Recruits, FireRate, Squad), new(Loss, Warriors, None)],
            [new(Warriors, Weapon, Horde), new(ShotRange, FireRate, Squad), new(Loss, Warriors, None)],
            [new(ShotRange, FireRate, Finale)],
        ]),

        // The casino bets: a little for nothing, or much that must be won.
        new(0.85f, 0.55f, [0.27f, 0.34f, 0.18f, 0.34f, 0.13f], [Flanks, Wedge],
        [
            [new(Warriors, Recruits, Horde)],
            [new(Warriors, Recruits, Squad), new(ShotRange, FireRate, Horde), new(Loss, Warriors, None)],
            [new(Warriors, Weapon, Squad), new(Warriors, Recruits, Horde), new(Loss, Warriors, None)],
            [new(ShotRange, FireRate, Finale)],
        ]),

        // The pit arms the crowd in two long pauses and then sends hordes back to back.
        new(1.3f, 0.65f, [0.18f, 0.23f, 0.19f, 0.13f, 0.096f], [Block, Flanks],
        [
            [new(Warriors, Recruits, None)],
            [new(ShotRange, FireRate, Horde), new(Loss, Warriors, None)],
            [new(Recruits, FireRate, Horde)],
            [new(Warriors, Weapon, None), new(ShotRange, FireRate, None), new(Loss, Warriors, None)],
            [new(Recruits, FireRate, Finale)],
        ]),
    ];

    /// <param name="battleId">From 1.</param>
    public static BattleRecipe For(int battleId) => _all[(battleId - 1) % _all.Length];
}
