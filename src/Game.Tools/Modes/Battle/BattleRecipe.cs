using static Game.Tools.BattlePrize;
using static Game.Tools.BattleWave;
using static Game.Tools.WaveShape;

namespace Game.Tools;

/// <summary>The character of one battle.</summary>
/// <param name="Density">Multiplies the number of enemies and divides their health.</param>
/// <param name="Barrels">Multiplies the health of the barrels.</param>
/// <param name="Waves">
/// Multiplies the health of the enemies, by level. Whoever plays well wins nearly every level at the first try, but not without losses;
/// whoever plays carelessly loses about every second.
/// </param>
/// <param name="Groups">The beats of a group come in random order.</param>
internal sealed record BattleRecipe(float Density, float Barrels, float[] Waves, WaveShape[] Shapes, BattleBeat[][] Groups)
{
    private static readonly BattleRecipe[] _all =
    [
        // The colosseum teaches every piece.
        new(1, 0.6f, [0.2f, 0.3f, 0.5f, 0.5f, 0.4f], [Block, Wedge, Column, Flanks],
        [
            [new(Warriors, Recruits, Squad)],
            [new(ShotRange, FireRate, Horde), new(Recruits, FireRate, Squad)],
            [new(Warriors, Weapon, Horde), new(ShotRange, FireRate, Squad), new(Loss, Warriors, None)],
            [new(Recruits, FireRate, Finale)],
        ]),

        // The court sends a few strong duellists, and barrels come in pairs.
        new(0.65f, 0.6f, [3.6f, 3, 3.3f, 2.5f, 0.9f], [Column, Wedge],
        [
            [new(Warriors, Recruits, Squad)],
            [new(Recruits, FireRate, Squad), new(ShotRange, FireRate, Horde), new(Loss, Warriors, None)],
            [new(Recruits, Weapon, Squad), new(ShotRange, FireRate, Squad)],
            [new(Recruits, FireRate, Finale)],
        ]),

        // The bunker attacks in small squads, with one supply drop before each.
        new(1.1f, 0.55f, [0.6f, 0.75f, 0.7f, 1, 0.65f], [Block, Column],
        [
            [new(Warriors, Recruits, Squad)],
            [new(ShotRange, FireRate, Horde), new(Recruits, FireRate, Squad), new(Loss, Warriors, None)],
            [new(Warriors, Weapon, Horde), new(ShotRange, FireRate, Squad), new(Loss, Warriors, None)],
            [new(ShotRange, FireRate, Finale)],
        ]),

        // The casino bets: a little for nothing, or much that must be won.
        new(0.85f, 0.55f, [1.25f, 0.85f, 0.8f, 1.6f, 0.35f], [Flanks, Wedge],
        [
            [new(Warriors, Recruits, Horde)],
            [new(Warriors, Recruits, Squad), new(ShotRange, FireRate, Horde), new(Loss, Warriors, None)],
            [new(Warriors, Weapon, Squad), new(Warriors, Recruits, Horde), new(Loss, Warriors, None)],
            [new(ShotRange, FireRate, Finale)],
        ]),

        // The pit arms the crowd in two long pauses and then sends hordes back to back.
        new(1.3f, 0.65f, [0.5f, 0.8f, 0.85f, 0.5f, 0.18f], [Block, Flanks],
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
