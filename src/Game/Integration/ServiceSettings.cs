using System.Text.Json;
using Engine;

namespace Game;

/// <summary>
/// Where the publisher's services are, and the keys for them: the file services.json in the player's data folder.
/// An empty host means that nothing is sent and a stand-in inside the game answers.
/// </summary>
public sealed class ServiceSettings
{
    public const string FileName = "services.json";

    private static readonly PerRun<ServiceSettings> _current = new(Read);

    private static readonly JsonSerializerOptions _options = new() { IncludeFields = true };

    /// <summary>Events, sessions, the time, users. Like https://example.org, without a path.</summary>
    public string Host = "";

    /// <summary>The saved game's copies; empty means the same as <see cref="Host"/>.</summary>
    public string StorageHost = "";

    /// <summary>Gifts from the publisher; empty means the same as <see cref="Host"/>.</summary>
    public string LiveOperationsHost = "";

    public string GameId = "";

    /// <summary>Signs what is sent.</summary>
    public string SecretKey = "";

    /// <summary>How long an event waits for its answer before it is sent again later.</summary>
    public float TimeoutSeconds = 30;

    /// <summary>Where players rate the game; empty while it stands in no store.</summary>
    public string StorePage = "";

    /// <summary>Help for players; empty: none.</summary>
    public string SupportPage = "";

    /// <summary>Tokens of the attribution service for an advertisement that brought so many dollars; empty: none.</summary>
    public string Revenue_1 = "", Revenue_2 = "", Revenue_5 = "", Revenue_10 = "";

    public AdSettings Advertisements = new();

    public static ServiceSettings Current => _current.Value;

    /// <summary>Only encrypted connections; this machine's own servers are excepted.</summary>
    public static bool IsSafe(string host) =>
        Uri.TryCreate(host, UriKind.Absolute, out var address) &&
        (address.Scheme == Uri.UriSchemeHttps || (address.Scheme == Uri.UriSchemeHttp && address.IsLoopback));

    private static ServiceSettings Read()
    {
        if (Engine.Host.Current.Options.Store.Read(FileName) is not { } text)
        {
            return new();
        }

        try
        {
            var settings = JsonSerializer.Deserialize<ServiceSettings>(text, _options) ?? new();
            settings.Host = Checked(settings.Host);
            settings.Advertisements ??= new();
            settings.StorageHost = settings.StorageHost is null or "" ? settings.Host : Checked(settings.StorageHost);
            settings.LiveOperationsHost = settings.LiveOperationsHost is null or "" ? settings.Host : Checked(settings.LiveOperationsHost);
            return settings;
        }
        catch (JsonException problem)
        {
            Log.Write($"{FileName} is damaged and not used: {problem.Message}");
            return new();
        }
    }

    private static string Checked(string? host)
    {
        if (host is null or "" || IsSafe(host))
        {
            return host?.TrimEnd('/') ?? "";
        }

        Log.Write($"{FileName}: the host {host} isn't asked, it has to begin with https://.");
        return "";
    }
}
