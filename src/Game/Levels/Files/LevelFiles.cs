using System.Text.Json;
using Game.Data;

namespace Game.Levels;

/// <summary>Finds, reads and writes level files.</summary>
public static class LevelFiles
{
    /// <summary>The level's path relative to the content folder, without the extension.</summary>
    public static string GetFullLevelPath(string levelSetFolderName, int level) => $"Levels/{levelSetFolderName}/Level-{level}";

    public static LevelSpawnData Read(string path)
    {
        try
        {
            return JSONUtils.ImportJson<LevelSpawnData>(path);
        }
        catch (Exception exception) when (exception is JsonException or IOException)
        {
            throw new InvalidDataException($"{path}.json: {exception.Message}", exception);
        }
    }

    public static string Write(LevelSpawnData data) => JSONUtils.SerializeJson(data);
}
