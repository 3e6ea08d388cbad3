using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>
/// What the file beside a model tells of its clips: whether they loop, which speed they follow, and their events.
/// <c>clips.json</c> speaks for all models of the folder, a file with the model's name for that one.
/// </summary>
internal sealed class ClipSettings
{
    private static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    private readonly Dictionary<string, Entry> entries;

    private ClipSettings(Dictionary<string, Entry> entries) => this.entries = entries;

    public static ClipSettings Find(string model)
    {
        var entries = Read(Path.Combine(Path.GetDirectoryName(model)!, "clips.json"));
        foreach (var (clip, entry) in Read(Path.ChangeExtension(model, ".json")))
        {
            entries[clip] = entry;
        }

        return new(entries);
    }

    public Clip Make(string name, float length, Vector4[] poses, int poseCount)
    {
        var entry = entries.GetValueOrDefault(name) ?? new Entry();
        return new Clip
        {
            Name = name,
            Length = length,
            Loops = entry.Loops,
            Speed = entry.Speed,
            Events = [.. entry.Events.OrderBy(item => item.At).Select(item => new ClipEvent(item.Name, item.At * length, item.Number))],
            Poses = poses,
            PoseCount = poseCount,
        };
    }

    private static Dictionary<string, Entry> Read(string path)
    {
        if (!File.Exists(path))
        {
            return [];
        }

        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, Entry>>(File.ReadAllBytes(path), options) ?? [];
        }
        catch (JsonException problem)
        {
            throw new InvalidDataException($"{Path.GetFileName(path)}: {problem.Message}", problem);
        }
    }

    private sealed class Entry
    {
        public bool Loops = false;
        public string? Speed = null;
        public Happening[] Events = [];
    }

    private sealed class Happening
    {
        public string Name = "";

        /// <summary>In shares of the clip, from 0 to 1.</summary>
        public float At = 0;

        public int Number = 0;
    }
}
