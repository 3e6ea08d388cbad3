using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using System.Text.RegularExpressions;
using Engine;

namespace Game.Integration;

/// <summary>
/// Publisher service URLs and keys, read from services.json in the data folder.
/// With an empty host nothing is sent, and a local backend responds instead.
/// </summary>
public sealed class ServiceSettings
{
    public const string FileName = "services.json";

    private static readonly PerHost<ServiceSettings> _current = new(Read);

    private static readonly JsonSerializerOptions _options = new()
    {
        IncludeFields = true,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { IgnoreNulls } },
    };

    /// <summary>Base URL for events, sessions, time and users, such as https://example.org.</summary>
    public string Host = "";

    /// <summary>Base URL for cloud saves; defaults to <see cref="Host"/>.</summary>
    public string StorageHost = "";

    /// <summary>Base URL for publisher gifts; defaults to <see cref="Host"/>.</summary>
    public string LiveOperationsHost = "";

    /// <summary>Base URL of the social service: player records, leaderboards, tournaments and honors.</summary>
    public string SocialHost = "";

    /// <summary>Replaces <see cref="SocialHost"/> while the debug console is enabled.</summary>
    public string SocialDevelopmentHost = "";

    public string TeamsHost = "";

    public string GameId = "";

    /// <summary>HMAC key for signing requests.</summary>
    public string SecretKey = "";

    /// <summary>Timeout for queued requests; a request that times out is retried later.</summary>
    public float TimeoutSeconds = 30;

    /// <summary>URL of the store page for ratings; empty if there is none.</summary>
    public string StorePage = "";

    /// <summary>URL of the support page; empty if there is none.</summary>
    public string SupportPage = "";

    /// <summary>Attribution tokens for a single ad earning at least 1, 2, 5 or 10 dollars. Empty tokens are not sent.</summary>
    public string Revenue_1 = "", Revenue_2 = "", Revenue_5 = "", Revenue_10 = "";

    public AdSettings Advertisements = new();

    public static ServiceSettings Current => _current.Value;

    /// <summary>Accepts HTTPS, and HTTP only for loopback addresses.</summary>
    public static bool IsSecureUrl(string host) =>
        Uri.TryCreate(host, UriKind.Absolute, out var address) &&
        (address.Scheme == Uri.UriSchemeHttps || (address.Scheme == Uri.UriSchemeHttp && address.IsLoopback));

    /// <summary>Removes a leading <c>user:password@</c>. Requests never send it, and URLs end up in logs and in the queue's file.</summary>
    public static string WithoutCredentials(string url)
    {
        if (!url.Contains('@') || (Uri.TryCreate(url, UriKind.Absolute, out var address) && address is { Scheme: "https" or "http", UserInfo: "" }))
        {
            return url;
        }

        return Regex.Replace(url, @"^(\w+://)?.*@", "$1", RegexOptions.Singleline);
    }

    private static ServiceSettings Read()
    {
        if (Engine.Host.Current.Options.Store.Read(FileName) is not { } text)
        {
            return new();
        }

        try
        {
            var settings = JsonSerializer.Deserialize<ServiceSettings>(text, _options) ?? new();
            Log.File?.Secrets = [settings.SecretKey, settings.Advertisements.NetworkKey];
            settings.Host = ValidateHost(settings.Host);
            settings.SocialHost = ValidateHost(settings.SocialHost);
            settings.SocialDevelopmentHost = ValidateHost(settings.SocialDevelopmentHost);
            settings.TeamsHost = ValidateHost(settings.TeamsHost);
            settings.GameId = ValidateGameId(settings.GameId);
            settings.StorageHost = settings.StorageHost == "" ? settings.Host : ValidateHost(settings.StorageHost);
            settings.LiveOperationsHost = settings.LiveOperationsHost == "" ? settings.Host : ValidateHost(settings.LiveOperationsHost);
            return settings;
        }
        catch (JsonException exception)
        {
            Log.Write($"{FileName} is corrupt and was ignored: {exception.Message}");
            return new();
        }
    }

    private static void IgnoreNulls(JsonTypeInfo type)
    {
        foreach (var property in type.Properties)
        {
            var set = property.Set!;
            property.Set = (settings, value) =>
            {
                if (value != null)
                {
                    set(settings, value);
                }
            };
        }
    }

    /// <summary>The ID is sent as an HTTP header.</summary>
    private static string ValidateGameId(string id)
    {
        if (!id.AsSpan().ContainsAnyExceptInRange(' ', '~'))
        {
            return id;
        }

        Log.Write($"{FileName}: ignored the GameId, which must be plain ASCII text without line breaks.");
        return "";
    }

    private static string ValidateHost(string host)
    {
        host = WithoutCredentials(host);
        if (host == "" || IsSecureUrl(host))
        {
            return host.TrimEnd('/');
        }

        Log.Write($"{FileName}: ignored host {host}, which must start with https://.");
        return "";
    }
}
