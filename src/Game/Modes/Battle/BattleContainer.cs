using Engine;
using Game.Core;

namespace Game.Modes;

/// <summary>All battles, in the order in which they are fought.</summary>
[WarmUp("modes/battles")]
public sealed class BattleContainer
{
    public List<Battle> Battles = [];

    public static BattleContainer Current => Tables.Get<BattleContainer>("modes/battles");

    /// <summary>Indices past the end return the last battle.</summary>
    public Battle GetBattleByIndex(int index) => Battles.GetItemInRange(index);
}
