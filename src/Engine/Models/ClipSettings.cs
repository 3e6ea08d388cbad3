/*
 * Reads optional JSON files beside a model and combines them with baked poses into clips. Load
 * merges the folder's entries with the model's own, and CreateClip then looks up one clip by name,
 * using defaults if it has no entry.
 */
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>
/// Clip metadata from sidecar files: looping, speed parameter and events.
/// <c>clips.json</c> applies to every model in the folder; a file named after a model overrides it per clip.
/// </summary>
internal sealed class ClipSettings
{
    /// <summary>
    /// Entries are made of fields, which the serializer skips without IncludeFields. Disallow makes
    /// a misspelt setting fail instead of being ignored.
    /// </summary>
    private static readonly JsonSerializerOptions _options = new()
    {
        IncludeFields = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    private readonly Dictionary<string, Entry> _entries;

    private ClipSettings(Dictionary<string, Entry> entries) => _entries = entries;

    public static ClipSettings Load(string model)
    {
        var entries = Read(Path.Combine(Path.GetDirectoryName(model)!, "clips.json"));
        foreach (var (clip, entry) in Read(Path.ChangeExtension(model, ".json")))
        {
            // Replaces the whole entry: if the folder's file sets Loops and the model's sets just
            // Speed, the clip does not loop.
            entries[clip] = entry;
        }

        return new(entries);
    }

    public AnimationClip CreateClip(string name, float length, Vector4[] poses, int poseCount)
    {
        var entry = _entries.GetValueOrDefault(name) ?? new Entry();
        // Events are sorted because Animator walks them in order of time. Normalised times become
        // seconds: 0.5 in a clip of 2 seconds gives 1.
        return new AnimationClip
        {
            Name = name,
            Length = length,
            Loops = entry.Loops,
            SpeedParameter = entry.Speed,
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
            // A file holding just the JSON literal null deserializes to null and counts as empty.
            return JsonSerializer.Deserialize<Dictionary<string, Entry>>(File.ReadAllBytes(path), _options) ?? [];
        }
        catch (JsonException exception)
        {
            // Rethrown to add the file name, which the JSON error lacks.
            throw new InvalidDataException($"{Path.GetFileName(path)}: {exception.Message}", exception);
        }
    }

    private sealed class Entry
    {
        public bool Loops = false;
        public string? Speed = null;
        public EventEntry[] Events = [];
    }

    private sealed class EventEntry
    {
        public string Name = "";

        /// <summary>Normalised time, from 0 to 1.</summary>
        public float At = 0;

        public int Number = 0;
    }
}
