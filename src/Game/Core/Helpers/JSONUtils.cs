using Engine;

namespace Game;

/// <summary>Reads and writes plain records of the game's content.</summary>
public static class JSONUtils
{
    /// <param name="path">Below the content folder, without an ending.</param>
    public static T ImportJson<T>(string path)
        where T : class =>
        FlatJson.Read<T>(File.ReadAllText(Path.Combine(Host.Current.Options.Content, path + ".json")));

    public static string SerializeJson<T>(T data) => FlatJson.Write(data);
}
