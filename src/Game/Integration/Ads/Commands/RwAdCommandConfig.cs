using System.Text.Json.Serialization;
using Engine;

namespace Game;

/// <summary>The settings of a reward. It makes a new command each time.</summary>
[JsonConverter(typeof(RwAdCommandConverter))]
public abstract class RwAdCommandConfig
{
    /// <summary>What tables call this kind of reward.</summary>
    public string Kind = "";

    /// <param name="sourceRect">The element that started the video, where the reward flies from.</param>
    /// <returns>Null when there is nothing to give now.</returns>
    public abstract IRwCommand? GetCommand(Element? sourceRect);
}
