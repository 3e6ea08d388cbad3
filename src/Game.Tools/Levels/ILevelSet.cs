using Game.Levels;

namespace Game.Tools;

/// <summary>Generates one game mode's level files. Implementations in this assembly are found by reflection and must be deterministic.</summary>
internal interface ILevelSet
{
    /// <summary>Selects this set on the command line.</summary>
    string Name { get; }

    /// <summary>Each level with its path, relative to the content folder and without the extension.</summary>
    IEnumerable<(string Path, LevelSpawnData Data)> Build();
}
