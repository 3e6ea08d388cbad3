using Newtonsoft.Json.Linq;

namespace Game;

/// <summary>Asks for the server's copy of the saved game.</summary>
public sealed class StorageDownloadRequest : BaseData
{
    public string client_id = "";
    public int version;
}

public sealed class StorageDownloadResponse
{
    public int version;
    public string? storage_data;
}

/// <summary>Brings the saved game to the server.</summary>
public sealed class StorageUploadRequest : BaseData
{
    public int version;
    public string storage_data = "";
}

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
