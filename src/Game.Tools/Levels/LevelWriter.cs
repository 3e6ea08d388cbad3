using System.Text.Json.Nodes;
using Game.Data;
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
        var level = JsonNode.Parse(LevelFiles.Write(data))!.AsObject();
        OmitDefaults(level, new LevelSpawnData());
        foreach (var (json, record) in level["SpawnDatas"]!.AsArray().Zip(data.SpawnDatas))
        {
            OmitDefaults(json!.AsObject(), Activator.CreateInstance(record.GetType())!);
        }

        return level.ToJsonString();
    }

    /// <summary>Removes the fields that have the same value in a new object of the class.</summary>
    private static void OmitDefaults(JsonObject json, object newObject)
    {
        foreach (var (name, value) in JsonNode.Parse(JSONUtils.SerializeJson(newObject))!.AsObject())
        {
            if (name != "$type" && JsonNode.DeepEquals(json[name], value))
            {
                json.Remove(name);
            }
        }
    }
}
