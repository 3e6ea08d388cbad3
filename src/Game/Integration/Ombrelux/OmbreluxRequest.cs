using Newtonsoft.Json;

namespace Game;

/// <summary>A request that waits for its turn.</summary>
public sealed class OmbreluxRequest
{
    public string url = "";

    /// <summary>The record to send, as JSON.</summary>
    public string data = "";
    public int tryCount;

    /// <summary>Milliseconds since 1970.</summary>
    public long lastTryTS;

    /// <summary>It had to wait for a network.</summary>
    public bool isOffline;
    public int statusCode;

    public OmbreluxRequest()
    {
    }

    public OmbreluxRequest(string url, object record) => (this.url, data) = (url, JsonConvert.SerializeObject(record));

    /// <summary>A file lists it for the next start.</summary>
    [JsonIgnore]
    public bool IsOnFile { get; set; }
}
