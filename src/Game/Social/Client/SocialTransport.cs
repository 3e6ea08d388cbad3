using Engine;
using Game.Integration;
using Newtonsoft.Json;

namespace OmbreluxSocial;

/// <summary>Sends the client's requests. Each ends in exactly one callback, on the main thread and never within the call.</summary>
internal static class SocialTransport
{
    /// <summary>Explicit nulls in an answer keep the field's default, so lists are never null.</summary>
    private static readonly JsonSerializerSettings _readSettings = new() { NullValueHandling = NullValueHandling.Ignore };

    /// <param name="onResponse">Receives null for an empty body.</param>
    /// <param name="onError">The exchange failed, or its answer could not be read.</param>
    /// <param name="onFailed">The service refused with an HTTP error status; without this callback that goes to <paramref name="onError"/>.</param>
    /// <param name="timeout">In seconds; 0 for the one in the service settings, so that no request waits forever.</param>
    public static void Post<T>(
        string url,
        object body,
        Action<T?>? onResponse,
        Action<string>? onError,
        Action<TournamentErrorResponse>? onFailed = null,
        int timeout = 0,
        SuccessRule rule = SuccessRule.Standard)
        where T : class => Run(Exchange(url, JsonConvert.SerializeObject(body), timeout, onError, (status, text) =>
    {
        if (status >= 400 && onFailed != null)
        {
            onFailed(TournamentErrorResponse.Parse(text));
        }
        else if (status < 200 || status > (rule == SuccessRule.Any ? 299 : 201))
        {
            onError?.Invoke($"HTTP status {status}");
        }
        else if (TryRead(text, out T? record, out string error) || (status == 201 && rule != SuccessRule.Any))
        {
            onResponse?.Invoke(status == 201 && rule == SuccessRule.Standard ? null : record);
        }
        else
        {
            onError?.Invoke(error);
        }
    }));

    /// <summary>A plain GET without the publisher's headers.</summary>
    public static void Get(string url, int timeout, Action<string> onResponse, Action<string> onError) => Run(Exchange(url, null, timeout, onError, (status, text) =>
        (status < 400 ? onResponse : onError)(status < 400 ? text : $"HTTP status {status}")));

    public static bool TryRead<T>(string json, out T? record, out string error)
        where T : class
    {
        try
        {
            record = JsonConvert.DeserializeObject<T>(json, _readSettings);
            error = "";
            return true;
        }
        catch (JsonException exception)
        {
            record = null;
            error = exception.Message;
            return false;
        }
    }

    public static void Run(IEnumerator<Wait> coroutine) => OmbreluxCore.Instance!.RunWhileAlive(coroutine);

    /// <summary>The local backend's player must never replace a real one, so it stays silent as soon as any social host is configured.</summary>
    private static void AnswerLocally(string path, string? body, Action<string>? onError, Action<int, string> onAnswer)
    {
        if (ServiceSettings.Current is { SocialHost: "", SocialDevelopmentHost: "" })
        {
            var (status, text) = LocalSocialBackend.Respond(path, body);
            onAnswer(status, text);
        }
        else
        {
            onError?.Invoke("No host is configured for this request.");
        }
    }

    private static IEnumerator<Wait> Exchange(string url, string? body, int timeout, Action<string>? onError, Action<int, string> onAnswer)
    {
        if (!ServiceSettings.IsSecureUrl(url))
        {
            yield return Wait.Frame;
            AnswerLocally(url, body, onError, onAnswer);
            yield break;
        }

        float seconds = timeout > 0 ? timeout : ServiceSettings.Current.TimeoutSeconds;
        var response = body == null ? Web.Send(new(HttpMethod.Get, url), seconds) : PublisherRequests.SendRaw(HttpMethod.Post, url, body, seconds);
        yield return Wait.For(response);
        if (response.Failure is { } failure)
        {
            onError?.Invoke(failure);
        }
        else
        {
            onAnswer(response.Status, response.Text);
        }
    }
}
