using System.Text.Json.Serialization;
using Engine;

namespace Game.Integration;

/// <summary>Configuration of an ad reward; creates a new command for each grant.</summary>
[JsonConverter(typeof(RwAdCommandConverter))]
public abstract class RwAdCommandConfig
{
    /// <summary>Type discriminator in the placement tables.</summary>
    public string Kind = "";

    /// <param name="sourceRect">The element that started the video; reward particles start there.</param>
    /// <returns>Null if there is currently nothing to grant.</returns>
    public abstract IRwCommand? GetCommand(Element? sourceRect);
}
