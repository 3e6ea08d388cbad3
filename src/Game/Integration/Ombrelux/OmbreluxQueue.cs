using Engine;
using Newtonsoft.Json;

namespace Game;

/// <summary>
/// Events and other records on their way to the publisher, one after the other. What fails is tried again, less and less often;
/// what was accepted is never sent again.
/// </summary>
internal sealed class OmbreluxQueue
{
    /// <summary>Of a long time without a server only the newest are kept.</summary>
    public const int Capacity = 500;

    /// <summary>What an earlier run couldn't send.</summary>
    public const string FileName = "unsent.json";

    private const int BackOffSteps = 6;
    private const float ConnectionPause = 0.5f, ShortestTimeout = 1;

    private readonly List<OmbreluxRequest> _waiting = [];
    private readonly List<OmbreluxRequest> _failed = [];
    private OmbreluxRequest? _posted;
    private bool _isStored;

    public int Count => _waiting.Count + _failed.Count;

    /// <summary>Something is under way, or will be at once.</summary>
    public bool IsSending => _posted != null || _waiting.Count > 0;

    private static IStore Store => Host.Current.Options.Store;

    public void Add(OmbreluxRequest request)
    {
        _waiting.Add(request);
        Trim();
    }

    /// <summary>Send the next one, unless one is under way. To be called every frame.</summary>
    public void Process()
    {
        if (_posted == null && TakeNext() is { } request)
        {
            _posted = request;
            Host.Current.Run(Post(request));
        }
    }

    /// <summary>Keep what no server has taken yet for the next start.</summary>
    public void Save()
    {
        OmbreluxRequest?[] all = [_posted, .. _failed, .. _waiting];
        if (Array.Exists(all, static request => request != null))
        {
            _isStored = true;
            Store.Write(FileName, () => JsonConvert.SerializeObject(all.OfType<OmbreluxRequest>()));
        }
        else
        {
            Forget();
        }
    }

    public void Restore()
    {
        try
        {
            var saved = JsonConvert.DeserializeObject<List<OmbreluxRequest?>>(Store.Read(FileName) ?? "");
            foreach (var request in saved ?? [])
            {
                if (request is { data: not null } && ServiceSettings.IsSafe(request.url))
                {
                    Add(request);
                }
            }

            _isStored = saved != null;
        }
        catch (JsonException problem)
        {
            OmbreluxLog.LogError("OMBRELUX", $"The events of the last run can't be read: {problem.Message}");
        }
    }

    /// <summary>1, 2, 4, 8, 16, 32 seconds, and from the start again.</summary>
    internal static long BackOff(int tryCount) => (1L << (Math.Abs(tryCount % BackOffSteps))) * 1000;

    /// <summary>One whose pause is over, else the oldest that wasn't tried yet.</summary>
    private OmbreluxRequest? TakeNext()
    {
        int due = _failed.Count == 0 ? -1 : FindDue(Utils.Timestamp());
        if (due < 0 && _waiting.Count == 0)
        {
            return null;
        }

        var (from, index) = due >= 0 ? (_failed, due) : (_waiting, 0);
        var next = from[index];
        from.RemoveAt(index);
        return next;
    }

    private int FindDue(long now) =>
        _failed.FindLastIndex(request => now - request.lastTryTS > BackOff(request.tryCount) || request.lastTryTS > now);

    private IEnumerator<Wait> Post(OmbreluxRequest request)
    {
        while (!Utils.IsConnected())
        {
            yield return Wait.RealSeconds(ConnectionPause);
        }

        OmbreluxLog.Log("QUEUE", $"POST WITH F&F {request.url}, try {request.tryCount}, {Utils.Timestamp() - request.lastTryTS} ms since the last");
        request.lastTryTS = Utils.Timestamp();
        var answer = PublisherRequests.Send(HttpMethod.Post, request.url, request.data, MathF.Max(ServiceSettings.Current.TimeoutSeconds, ShortestTimeout), request);
        yield return Wait.For(answer);
        _posted = null;
        if (!answer.IsSuccess)
        {
            request.tryCount++;
            request.statusCode = answer.Status;
            _failed.Add(request);
            Trim();
        }
        else if (_isStored && Count == 0)
        {
            Forget(); // or the next start would send it all again
        }
    }

    private void Trim()
    {
        if (Count > Capacity)
        {
            (_failed.Count > 0 ? _failed : _waiting).RemoveAt(0);
        }
    }

    private void Forget()
    {
        _isStored = false;
        Store.Delete(FileName);
    }
}
