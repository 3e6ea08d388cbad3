/*
 * Translates between brick types and currencies, and reads balances for the mine's code. A brick
 * type without an arm in the switch throws, so a new one needs its currency here before a cell can
 * show or pay it.
 */
using Game.Data;

namespace Game.Mine;

public static class MineUtils
{
    /// <summary>The currency that a brick pays when it breaks; None for plain soil and stone.</summary>
    public static CurrencyType MineBrickTypeToCurrencyType(BrickType brickType) => brickType switch
    {
        BrickType.None or BrickType.Soil or BrickType.Stone => CurrencyType.None,
        BrickType.SoilRuby or BrickType.StoneRuby => CurrencyType.TalentTicket2,
        BrickType.SoilDiamond or BrickType.StoneDiamond => CurrencyType.Diamond,
        BrickType.SoilCoal or BrickType.StoneCoal => CurrencyType.TalentTicket1,
        BrickType.SoilPickaxe or BrickType.StonePickaxe => CurrencyType.Pickaxe,
        BrickType.SoilDrill or BrickType.StoneDrill => CurrencyType.Drill,
        BrickType.SoilDynamite or BrickType.StoneDynamite => CurrencyType.Dynamite,
        _ => throw new ArgumentOutOfRangeException(nameof(brickType)),
    };

    /// <summary>
    /// The last comparison relies on the enum's order, where StonePickaxe, StoneDrill and
    /// StoneDynamite come last; a type appended after them would count as stone too. The earlier
    /// stone types are named singly because SoilPickaxe to SoilDynamite lie in between.
    /// </summary>
    public static bool IsStone(this BrickType brickType) =>
        brickType is BrickType.Stone or BrickType.StoneRuby or BrickType.StoneDiamond or BrickType.StoneCoal or >= BrickType.StonePickaxe;

    public static bool IsMineTool(this CurrencyType currency) => currency is CurrencyType.Pickaxe or CurrencyType.Drill or CurrencyType.Dynamite;

    /// <summary>A balance truncated to a whole number.</summary>
    public static int Held(CurrencyType currency) => (int)currency.Balance();
}
