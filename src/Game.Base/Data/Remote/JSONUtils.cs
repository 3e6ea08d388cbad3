using Engine;

namespace Game.Data;

/// <summary>JSON helpers for content files, in the <see cref="FlatJson"/> format.</summary>
public static class JSONUtils
{
    /// <param name="path">Relative to the content folder, without the extension.</param>
    public static T ImportJson<T>(string path)
        where T : class =>
        FlatJson.Read<T>(File.ReadAllText(Path.Combine(Host.Current.Options.ContentFolder, path + ".json")));

    public static string SerializeJson<T>(T data) => FlatJson.Write(data);
}
