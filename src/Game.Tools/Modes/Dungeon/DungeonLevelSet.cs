/*
 * Pairs each dungeon level's file path with the data that a new DungeonBuilder lays out for it,
 * one level at a time as the result is enumerated.
 */
using Game.Levels;
using Game.Modes;

namespace Game.Tools;

/// <summary>The levels of every dungeon.</summary>
internal sealed class DungeonLevelSet : ILevelSet
{
    public string Name => "dungeon";

    public IEnumerable<(string Path, LevelSpawnData Data)> Build() =>
        from dungeon in DungeonContainer.Current.Dungeons
        from level in dungeon.LevelSettings.sortedLevels
        select (LevelFiles.GetFullLevelPath(dungeon.GetDungeonFolderName(), level), new DungeonBuilder(dungeon, level).Build());
}
