using System.Text.Json.Serialization;
using Engine;
using Game.Core;

namespace Game.Integration;

/// <summary>Configuration of an ad reward; creates a new command for each grant.</summary>
[JsonConverter(typeof(KindConverter<RwAdCommandConfig>))]
public abstract class RwAdCommandConfig
{
    /// <summary>The name of the class, in the placement tables.</summary>
    public string Kind = "";

    /// <param name="sourceRect">The element that started the video; reward particles start there.</param>
    /// <returns>Null if there is currently nothing to grant.</returns>
    public abstract IRwCommand? GetCommand(Element? sourceRect);
}
