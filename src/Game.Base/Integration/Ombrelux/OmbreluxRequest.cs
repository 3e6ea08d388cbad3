using Newtonsoft.Json;

namespace Game.Integration;

/// <summary>A queued publisher request.</summary>
public sealed class OmbreluxRequest
{
    public string url = "";

    /// <summary>The JSON payload.</summary>
    public string data = "";
    public int tryCount;

    /// <summary>Unix time in milliseconds.</summary>
    public long lastTryTS;

    /// <summary>True if the request had to wait for a connection.</summary>
    public bool isOffline;
    public int statusCode;

    public OmbreluxRequest()
    {
    }

    public OmbreluxRequest(string url, object record)
    {
        this.url = url;
        data = JsonConvert.SerializeObject(record);
    }

    /// <summary>True while the request is listed in the unsent-requests file.</summary>
    [JsonIgnore]
    public bool IsPersisted { get; set; }
}
