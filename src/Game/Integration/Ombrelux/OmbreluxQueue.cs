using Engine;
using Newtonsoft.Json;

namespace Game;

/// <summary>
/// Events and other records on their way to the publisher, one after the other. What fails is tried again, less and less often;
/// what was accepted is never sent again, also not by the next start after this one was killed.
/// </summary>
internal sealed class OmbreluxQueue
{
    /// <summary>Of a long time without a server only the newest are kept.</summary>
    public const int Capacity = 500;

    /// <summary>What an earlier run couldn't send.</summary>
    public const string FileName = "unsent.json";

    /// <summary>As many failed records go together, if the service wants them so.</summary>
    internal const int MostInABatch = 50;

    private const int BackOffSteps = 6;
    private const int TakenOffFileAtOnce = 50;
    private const float ConnectionPause = 0.5f, ShortestTimeout = 1;

    private readonly List<OmbreluxRequest> _waiting = [];
    private readonly List<OmbreluxRequest> _failed = [];
    private List<OmbreluxRequest> _posted = [];
    private bool _isUnderWay, _isFileFilled;

    public int Count => _waiting.Count + _failed.Count;

    /// <summary>Something is under way, or will be at once.</summary>
    public bool IsSending => _posted.Count > 0 || _waiting.Count > 0;

    private static IStore Store => Host.Current.Options.Store;

    private static bool IsBatching => OmbreluxCore.Instance?.OpenResponse.internal_config is { batch_events_enabled: true };

    public void Add(OmbreluxRequest request)
    {
        _waiting.Add(request);
        Trim();
    }

    /// <summary>Send what is next, unless something is under way. To be called every frame.</summary>
    public void Process()
    {
        if (_posted.Count > 0)
        {
            return;
        }

        long now = _failed.Count == 0 ? 0 : Utils.Timestamp();
        int due = FindDue(now);
        if (due >= 0 || _waiting.Count > 0)
        {
            _posted = due >= 0 ? TakeFailed(due, now) : TakeWaiting();
            Host.Current.Run(Post());
        }
    }

    /// <summary>Keep for the next start what no server has seen yet.</summary>
    public void Save()
    {
        List<OmbreluxRequest> unseen = [.. _isUnderWay ? [] : _posted, .. _failed, .. _waiting];
        if (unseen.Count > 0 || _isFileFilled)
        {
            unseen.ForEach(static request => request.IsOnFile = true);
            Write(unseen);
        }
    }

    public void Restore()
    {
        try
        {
            foreach (var request in JsonConvert.DeserializeObject<List<OmbreluxRequest?>>(Store.Read(FileName) ?? "") ?? [])
            {
                if (request is { data: not null } && ServiceSettings.IsSafe(request.url))
                {
                    request.IsOnFile = _isFileFilled = true;
                    Add(request);
                }
            }
        }
        catch (JsonException problem)
        {
            OmbreluxLog.LogError("OMBRELUX", $"The events of the last run can't be read: {problem.Message}");
        }
    }

    /// <summary>1, 2, 4, 8, 16, 32 seconds, and from the start again.</summary>
    internal static long BackOff(int tryCount) => (1L << (Math.Abs(tryCount % BackOffSteps))) * 1000;

    private static bool IsDue(OmbreluxRequest request, long now) => now - request.lastTryTS > BackOff(request.tryCount) || request.lastTryTS > now;

    /// <summary>The newest of those that failed and whose pause is over, or -1.</summary>
    private int FindDue(long now)
    {
        int index = _failed.Count - 1;
        while (index >= 0 && !IsDue(_failed[index], now))
        {
            index--;
        }

        return index;
    }

    private List<OmbreluxRequest> TakeFailed(int due, long now)
    {
        var first = _failed[due];
        List<OmbreluxRequest> taken = IsBatching ? [.. _failed.Where(request => request.url == first.url && IsDue(request, now)).Take(MostInABatch)] : [first];
        _failed.RemoveAll(taken.Contains);
        return taken;
    }

    private List<OmbreluxRequest> TakeWaiting()
    {
        var next = _waiting[0];
        _waiting.RemoveAt(0);
        return [next];
    }

    private IEnumerator<Wait> Post()
    {
        while (!Utils.IsConnected())
        {
            _posted.ForEach(static request => request.isOffline = true);
            yield return Wait.RealSeconds(ConnectionPause);
        }

        _isUnderWay = true;
        yield return Wait.For(TakeOffFile());
        var request = Join(_posted);
        long now = Utils.Timestamp();
        OmbreluxLog.Log("QUEUE", $"POST WITH F&F {request.url}, try {request.tryCount}, {now - request.lastTryTS} ms since the last");
        _posted.ForEach(sent => sent.lastTryTS = now);
        var answer = PublisherRequests.Send(HttpMethod.Post, request.url, request.data, MathF.Max(ServiceSettings.Current.TimeoutSeconds, ShortestTimeout), request);
        yield return Wait.For(answer);
        if (!answer.IsSuccess)
        {
            _posted.ForEach(sent => (sent.tryCount, sent.statusCode) = (sent.tryCount + 1, answer.Status));
            _failed.AddRange(_posted);
            Trim();
        }

        (_posted, _isUnderWay) = ([], false);
    }

    /// <summary>
    /// No file may list what is under way: a game that is killed now would send it again. Files are slow, so those that
    /// come next are taken off with it.
    /// </summary>
    private IEnumerator<Wait> TakeOffFile()
    {
        if (!_posted.Exists(static request => request.IsOnFile))
        {
            yield break;
        }

        _posted.ForEach(static request => request.IsOnFile = false);
        List<OmbreluxRequest> listed = [.. _failed.Concat(_waiting).Where(static request => request.IsOnFile)];
        foreach (var request in listed.Take(TakenOffFileAtOnce))
        {
            request.IsOnFile = false;
        }

        Write([.. listed.Skip(TakenOffFileAtOnce)]);
        var safe = Task.Run(Store.Finish);
        yield return Wait.Until(() => safe.IsCompleted);
    }

    /// <summary>Several records become one, a list of them.</summary>
    private static OmbreluxRequest Join(List<OmbreluxRequest> requests) => requests.Count == 1 ? requests[0] : new()
    {
        url = requests[0].url,
        data = $"[{string.Join(',', requests.Select(static request => request.data))}]",
        tryCount = requests[0].tryCount,
        lastTryTS = requests[0].lastTryTS,
        isOffline = requests.Exists(static request => request.isOffline),
        statusCode = requests[0].statusCode,
    };

    private void Write(List<OmbreluxRequest> requests)
    {
        _isFileFilled = requests.Count > 0;
        Store.Write(FileName, () => JsonConvert.SerializeObject(requests));
    }

    private void Trim()
    {
        while (Count > Capacity)
        {
            (_failed.Count > 0 ? _failed : _waiting).RemoveAt(0);
        }
    }
}
