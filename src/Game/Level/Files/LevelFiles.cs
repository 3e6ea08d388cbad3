using System.Numerics;
using System.Text.Json;
using Engine;

namespace Game;

/// <summary>Finds, reads and writes level files.</summary>
public static class LevelFiles
{
    private static readonly JsonSerializerOptions _options = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        Converters = { new VectorConverter<Vector2>(), new VectorConverter<Vector3>() },
    };

    /// <summary>A level's path below the content folder, without its ending.</summary>
    public static string GetFullLevelPath(string levelSetFolderName, int level) => $"Levels/{levelSetFolderName}/Level-{level}";

    public static LevelSpawnData Read(string path)
    {
        string file = Path.Combine(Host.Current.Options.Content, path + ".json");
        try
        {
            using var text = File.OpenRead(file);
            var data = JsonSerializer.Deserialize<LevelSpawnData>(text, _options) ?? throw new InvalidDataException("it is empty");
            return data.PlayerSpawnData == null || data.RoadData?.SectionDatas == null || data.SpawnDatas == null
                ? throw new InvalidDataException("PlayerSpawnData, RoadData or SpawnDatas is null")
                : data;
        }
        catch (Exception problem) when (problem is JsonException or IOException or InvalidDataException)
        {
            throw new InvalidDataException($"{path}.json: {problem.Message}", problem);
        }
    }

    public static string Write(LevelSpawnData data) => JsonSerializer.Serialize(data, _options);
}
