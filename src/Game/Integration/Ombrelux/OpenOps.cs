/*
 * Talks to the publisher's service around a start: it opens the session, asks for the player's id
 * and fetches the rules for dynamic events. Each public method is a coroutine that sends one
 * record, yields until the answer is there and only then reads it. Open leaves its outcome in
 * IsSuccess and Response, which therefore count only once it has run to its end. The other two
 * hand their result on, to a callback or to PavlorEventUtils.
 */
using System.Runtime.InteropServices;
using Engine;
using Newtonsoft.Json;

namespace Game;

/// <summary>The requests with which a start begins.</summary>
internal sealed class OpenOps(OmbreluxCore core)
{
    private const float OpenPatience = 5, UserPatience = 30;
    private const string Tag = "OMBRELUX";

    /// <summary>The answer came in time, or the one of an earlier start still holds.</summary>
    public bool IsSuccess { get; private set; }

    public OpenResponse Response { get; private set; } = new();

    private static string Host => ServiceSettings.Current.Host;

    /// <summary>Without an answer the game goes on with what it knows.</summary>
    public IEnumerator<Wait> Open(bool isOldUser, bool gdprSupported)
    {
        (double real, double game, var clock) = (Time.Real, Time.Game, Time.UtcNow);
        Ombrelux.Event("sdk_versions", -1, Params.New()
            .Set("app_version", ApplicationVersion.Text).Set("sdk_version", BaseData.KitVersion).Set("os_version", RuntimeInformation.OSDescription));
        // The answer kept from an earlier start, or null if it can't be read. Its hash goes along,
        // so the service may reply 204 instead of sending the same content again.
        var known = Read(Preferences.Get(OmbreluxConstants.CACHED_OPEN_RESPONSE, ""));
        var record = new OpenData { is_old_user = isOldUser, gdpr_supported = gdprSupported, hash = known?.hash ?? "" };
        record.FillBaseData(core.GetCurrentSession().start_time);
        var answer = PublisherRequests.SendText(HttpMethod.Post, Host + "/v3/open", JsonConvert.SerializeObject(record), OpenPatience);
        yield return Wait.For(answer);

        const int NothingNew = 204;
        // A 200 counts only if its text can be read. A 204 counts only if there is a kept answer
        // to fall back on: without one, IsSuccess is false and Response is an empty object, not
        // null.
        var fresh = answer.Status == 200 ? Read(answer.Text) : null;
        IsSuccess = fresh != null || (answer.Status == NothingNew && known != null);
        Response = fresh ?? known ?? new();
        if (!IsSuccess)
        {
            OmbreluxLog.LogError(Tag, $"The service doesn't open, the game goes on with what it knows: {answer.Failure ?? answer.Status.ToString()}");
        }
        else if (fresh == null)
        {
            Ombrelux.Event("hashed_open_response", -1, null);
        }

        OmbreluxLog.Log("OPEN REQUEST", JsonConvert.SerializeObject(Response));
        // The engine's clocks run in seconds, hence the factor: 0.25 becomes 250 milliseconds. A
        // kept answer confirmed by 204 also reports 1 here.
        Ombrelux.Event("open_request", -1, Params.New()
            .Set("real_duration", (Time.UtcNow - clock).TotalMilliseconds)
            .Set("game_duration", (Time.Game - game) * 1000)
            .Set("real_time_since_startup", (Time.Real - real) * 1000)
            .Set("is_using_remote_config", IsSuccess ? 1 : -1)
            .CustomString(JsonConvert.SerializeObject(Response)));
    }

    /// <summary>Ask who the player is for the service.</summary>
    public IEnumerator<Wait> RequestUser(Action<string> found)
    {
        var record = new BaseData();
        record.FillBaseData(core.GetCurrentSession().start_time);
        var answer = PublisherRequests.Send(HttpMethod.Post, Host + "/v3/user", JsonConvert.SerializeObject(record), UserPatience);
        yield return Wait.For(answer);
        // On any other status, or without an id, the callback isn't called and the coroutine
        // simply ends.
        if (answer.Status == 200 && Read(answer.Text) is { user_id: { Length: > 0 } id })
        {
            found(id);
        }
    }

    /// <summary>Fetch the rules by which the attribution service is told something.</summary>
    public IEnumerator<Wait> RequestDynamicEvents()
    {
        var answer = PublisherRequests.Send(HttpMethod.Post, Host + "/v3/event/retrieve", "{}", UserPatience);
        yield return Wait.For(answer);
        if (StorageOps.TryRead<List<DynamicEvent>>(answer, out var events, out string error))
        {
            // Replaces the whole list, without rules that lack a token or a condition. After a
            // failure the former list stays.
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
        catch (JsonException problem)
        {
            OmbreluxLog.LogError(Tag, $"The service's first answer can't be read: {problem.Message}");
            return null;
        }
    }
}
