using System.Text.Json;
using Game.Data;

namespace Game.Levels;

/// <summary>Finds, reads and writes level files.</summary>
public static class LevelFiles
{
    /// <summary>The level's path relative to the content folder, without the extension.</summary>
    public static string GetFullLevelPath(string levelSetFolderName, int level) => $"Levels/{levelSetFolderName}/Level-{level}";

    /// <param name="healthMultiplier">A side mode's difficulty.</param>
    public static LevelSpawnData Read(string path, float healthMultiplier = 1)
    {
        try
        {
            var data = JSONUtils.ImportJson<LevelSpawnData>(path);
            if (MathF.Abs(healthMultiplier - 1) > 1e-6f)
            {
                data.SpawnDatas.ForEach(record => record.MultiplyHealth(healthMultiplier));
            }

            return data;
        }
        catch (Exception exception) when (exception is JsonException or IOException)
        {
            throw new InvalidDataException($"{path}.json: {exception.Message}", exception);
        }
    }

    public static string Write(LevelSpawnData data) => JSONUtils.SerializeJson(data);
}
