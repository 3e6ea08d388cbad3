using Engine;
using Game.Core;

namespace Game.Modes;

/// <summary>All dungeons, in the order in which they are entered.</summary>
public sealed class DungeonContainer
{
    public List<Dungeon> Dungeons = [];

    public static DungeonContainer Current => Tables.Get<DungeonContainer>("dungeons");

    /// <summary>Indices past the end return the last dungeon.</summary>
    public Dungeon GetDungeonByIndex(int index) => Dungeons.GetItemInRange(index);
}
