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

    private static string Serialize(LevelSpawnData data)
    {
        var plain = new LevelSpawnData { SpawnDatas = data.SpawnDatas.ConvertAll(static record => (SpawnData)Activator.CreateInstance(record.GetType())!) };
        var level = JsonNode.Parse(LevelFiles.Write(data))!.AsObject();
        var defaults = JsonNode.Parse(LevelFiles.Write(plain))!.AsObject();
        foreach (var (record, recordDefaults) in level["SpawnDatas"]!.AsArray().Zip(defaults["SpawnDatas"]!.AsArray()))
        {
            OmitDefaults(record!.AsObject(), recordDefaults!.AsObject());
        }

        OmitDefaults(level, defaults);
        return level.ToJsonString();
    }

    private static void OmitDefaults(JsonObject record, JsonObject defaults)
    {
        foreach (var (name, value) in defaults)
        {
            if (name != "$type" && JsonNode.DeepEquals(record[name], value))
            {
                record.Remove(name);
            }
        }
    }
}
