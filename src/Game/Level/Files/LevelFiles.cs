using System.Text.Json;

namespace Game;

/// <summary>Finds, reads and writes level files.</summary>
public static class LevelFiles
{
    /// <summary>A level's path below the content folder, without its ending.</summary>
    public static string GetFullLevelPath(string levelSetFolderName, int level) => $"Levels/{levelSetFolderName}/Level-{level}";

    public static LevelSpawnData Read(string path)
    {
        try
        {
            return JSONUtils.ImportJson<LevelSpawnData>(path);
        }
        catch (Exception problem) when (problem is JsonException or IOException)
        {
            throw new InvalidDataException($"{path}.json: {problem.Message}", problem);
        }
    }

    public static string Write(LevelSpawnData data) => JSONUtils.SerializeJson(data);
}
