using System.Text.Json;
using Engine;

namespace Game;

/// <summary>Reads and writes plain records: public fields by their exact names.</summary>
public static class JSONUtils
{
    private static readonly JsonSerializerOptions Options = new() { IncludeFields = true, IgnoreReadOnlyProperties = true };

    /// <summary>A record from the game's content.</summary>
    /// <param name="path">Below the content folder, without an ending.</param>
    public static T ImportJson<T>(string path)
        where T : class =>
        JsonSerializer.Deserialize<T>(File.ReadAllText(Path.Combine(Host.Current.Options.Content, path + ".json")), Options) ??
        throw new InvalidDataException($"{path}.json is empty.");

    public static string SerializeJson<T>(T data) => JsonSerializer.Serialize(data, Options);
}
