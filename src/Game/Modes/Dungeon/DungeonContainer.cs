using Engine;
using Game.Core;
using Game.Data;
using Game.Levels;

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

    /// <summary>The era of a dungeon before or after the next one to play.</summary>
    public Era GetDungeonEraByOffset(int offset) => GetDungeonByIndex(LevelData.Current.DungeonIndex + offset).Era;
}
