using Engine;

namespace Game;

/// <summary>All battles, in the order in which they are fought.</summary>
public sealed class BattleContainer
{
    public List<Battle> Battles = [];

    public static BattleContainer Current => Tables.Get<BattleContainer>("battles");

    /// <summary>After the last battle it comes again.</summary>
    public Battle GetBattleByIndex(int index) => Battles.GetItemInRange(index);
}
