using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>A gift from the publisher: changes of the saved game that the player accepts with a button.</summary>
public sealed class Collectible
{
    public int id;
    public string message = "";
    public List<KV> payload = [];
    public string button_name = "";
}

public sealed class KV
{
    /// <summary>The way from the root to a member, parts separated by "/".</summary>
    public string key = "";
    public JToken? value;

    /// <summary>"add", "set" or nothing, which adds to numbers and sets the rest.</summary>
    public string? operation;
}
