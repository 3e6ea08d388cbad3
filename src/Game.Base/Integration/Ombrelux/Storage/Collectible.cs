using Newtonsoft.Json.Linq;

namespace Game.Integration;

/// <summary>A gift from the publisher: changes of the saved game that the player accepts with a button.</summary>
public sealed class Collectible
{
    public int id;
    public string message = "";
    public List<KV> payload = [];
    public string button_name = "";
}

/// <summary>The change of one field or property.</summary>
public sealed class KV
{
    /// <summary>Path from the save root to it, separated by "/".</summary>
    public string key = "";
    public JToken? value;

    /// <summary>"add" or "set". If empty, numbers are added and other values are set.</summary>
    public string? operation;
}
