using System.Text.Json.Nodes;
using Game.Levels;

namespace Game.Tools;

/// <summary>Writes the files of every <see cref="ILevelSet"/>.</summary>
public static class LevelWriter
{
    /// <param name="only">The name of the one set to write; null for all.</param>
    /// <returns>The number of files written.</returns>
    public static int Write(string contentFolder, string? only)
    {
        var levels = Discovery.CreateAll<ILevelSet>().Where(set => only == null || set.Name == only).SelectMany(static set => set.Build()).ToList();
        foreach (var (path, data) in levels)
        {
            string file = Path.Combine(contentFolder, path + ".json");
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, Serialize(data) + "\n");
        }

        return levels.Count;
    }

    /// <summary>Leaves out what has its default value.</summary>
    private static string Serialize(LevelSpawnData data)
    {
        var level = JsonNode.Parse(LevelFiles.Write(data))!.AsObject();
        var records = level["SpawnDatas"]!.AsArray();
        for (int i = 0; i < records.Count; i++)
        {
            var plain = new LevelSpawnData { SpawnDatas = [(SpawnData)Activator.CreateInstance(data.SpawnDatas[i].GetType())!] };
            OmitEqual(records[i]!.AsObject(), JsonNode.Parse(LevelFiles.Write(plain))!["SpawnDatas"]![0]!.AsObject());
        }

        OmitEqual(level, JsonNode.Parse(LevelFiles.Write(new LevelSpawnData()))!.AsObject());
        return level.ToJsonString();
    }

    private static void OmitEqual(JsonObject record, JsonObject defaults)
    {
        foreach (var (name, value) in defaults.Where(static pair => pair.Key != "$type"))
        {
            if (JsonNode.DeepEquals(record[name], value))
            {
                record.Remove(name);
            }
            else if (record[name] is JsonObject inner && value is JsonObject innerDefaults && name == nameof(SpawnData.spawnableMovementData))
            {
                OmitEqual(inner, innerDefaults);
            }
        }
    }
}
