/*
 * Sends the startup requests for the open response, the user ID and the dynamic events. Open keeps
 * its outcome in IsSuccess and Response, so read them after its coroutine has ended; the static
 * requests pass their result to a callback or to PavlorEventUtils. Open sends its record bare
 * through SendRaw, while the others use Send, which adds the envelope. Read logs malformed JSON
 * and returns null, so callers handle it like a missing response.
 */
using System.Runtime.InteropServices;
using Engine;
using Game.Data;
using Newtonsoft.Json;

namespace Game.Integration;

/// <summary>The requests sent at startup.</summary>
internal sealed class OpenOps
{
    private const float OpenTimeoutSeconds = 5, RequestTimeoutSeconds = 30;
    private const string Tag = "OMBRELUX";

    /// <summary>True if a fresh response arrived or the server confirmed the cached one.</summary>
    public bool IsSuccess { get; private set; }

    /// <summary>
    /// Never null: it starts empty, and Open replaces it with the fresh response, the cached one or
    /// another empty one.
    /// </summary>
    public OpenResponse Response { get; private set; } = new();

    private static string Host => ServiceSettings.Current.Host;

    /// <summary>Sends the open request. On failure, falls back to the cached response.</summary>
    public IEnumerator<Wait> Open(bool isOldUser, bool gdprSupported)
    {
        // Start values of three clocks, taken before sending. The "open_request" event reports the
        // differences in milliseconds, so 0.25 s of real time is sent as 250.
        double real = Time.Real;
        double game = Time.Game;
        var clock = Time.UtcNow;
        Ombrelux.Event("sdk_versions", -1, Params.New()
            .Set("app_version", ApplicationVersion.Text).Set("sdk_version", BaseData.SdkVersion).Set("os_version", RuntimeInformation.OSDescription));
        // Read before sending, because its hash goes into the request and its content is the
        // fallback.
        var cached = Read(Preferences.Get(OmbreluxConstants.CACHED_OPEN_RESPONSE, ""));
        var record = new OpenData { is_old_user = isOldUser, gdpr_supported = gdprSupported, hash = cached?.hash ?? "" };
        var response = PublisherRequests.SendRaw(HttpMethod.Post, Host + "/v3/open", JsonConvert.SerializeObject(record), OpenTimeoutSeconds);
        yield return Wait.For(response);

        const int NoContent = 204;
        var fresh = response.Status == 200 ? Read(response.Text) : null;
        // A 204 counts as success only with a readable cached response to confirm. A 200 with
        // malformed JSON is a failure, yet Response still takes the cached values if there are
        // any.
        IsSuccess = fresh != null || (response.Status == NoContent && cached != null);
        Response = fresh ?? cached ?? new();
        if (!IsSuccess)
        {
            OmbreluxLog.LogError(Tag, $"The open request failed; continuing with cached values: {response.Failure ?? response.Status.ToString()}");
        }
        else if (fresh == null)
        {
            // Reached only after a 204 that confirmed the cached response.
            Ombrelux.Event("hashed_open_response", -1, null);
        }

        OmbreluxLog.Log("OPEN REQUEST", JsonConvert.SerializeObject(Response));
        Ombrelux.Event("open_request", -1, Params.New()
            .Set("real_duration", (Time.UtcNow - clock).TotalMilliseconds)
            .Set("game_duration", (Time.Game - game) * 1000)
            .Set("real_time_since_startup", (Time.Real - real) * 1000)
            .Set("is_using_remote_config", IsSuccess ? 1 : -1)
            .CustomString(JsonConvert.SerializeObject(Response)));
    }

    /// <summary>Requests the player's server-side user ID.</summary>
    public static IEnumerator<Wait> RequestUser(Action<string> onUserId)
    {
        var response = PublisherRequests.Send(HttpMethod.Post, Host + "/v3/user", JsonConvert.SerializeObject(new SessionRecord()), RequestTimeoutSeconds);
        yield return Wait.For(response);
        // The reply is read as an OpenResponse because only its user_id is needed. The callback
        // does not run for another status, malformed JSON or an empty ID.
        if (response.Status == 200 && Read(response.Text) is { user_id: { Length: > 0 } id })
        {
            onUserId(id);
        }
    }

    /// <summary>Fetches the conditions that trigger attribution events.</summary>
    public static IEnumerator<Wait> RequestDynamicEvents()
    {
        var response = PublisherRequests.Send(HttpMethod.Post, Host + "/v3/event/retrieve", "{}", RequestTimeoutSeconds);
        yield return Wait.For(response);
        if (StorageOps.TryRead<List<DynamicEvent>>(response, out var events, out string error))
        {
            // Rules without a token or condition are dropped here. After a failed request the
            // previous list stays in place, but a body that reads as null counts as success and
            // gives an empty list.
            PavlorEventUtils.GetInstance().DynamicEvents = events.FindAll(static rule => rule is { token.Length: > 0, condition: not null });
        }
        else
        {
            OmbreluxLog.LogError(Tag, "Failed to get dynamic events due to: " + error);
        }
    }

    private static OpenResponse? Read(string text)
    {
        try
        {
            return SavedGameJson.Read<OpenResponse>(text);
        }
        catch (JsonException exception)
        {
            OmbreluxLog.LogError(Tag, $"Failed to parse the open response: {exception.Message}");
            return null;
        }
    }
}
