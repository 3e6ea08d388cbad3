using Engine;
using Game.Core;

namespace Game.Modes;

/// <summary>All dungeons, in the order in which they are entered.</summary>
[WarmUp("modes/dungeons")]
public sealed class DungeonContainer
{
    public List<Dungeon> Dungeons = [];

    public static DungeonContainer Current => Tables.Get<DungeonContainer>("modes/dungeons");

    public int DungeonCount => Dungeons.Count;

    /// <summary>Indices past the end return the last dungeon.</summary>
    public Dungeon GetDungeonByIndex(int index) => Dungeons.GetItemInRange(index);

    public Dungeon? GetDungeonById(int id) => Dungeons.Find(dungeon => dungeon.DungeonId == id);

    /// <returns>-1 if there is no such dungeon.</returns>
    public int GetDungeonIndexById(int id) => Dungeons.FindIndex(dungeon => dungeon.DungeonId == id);
}
