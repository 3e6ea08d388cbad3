using Engine;
using Newtonsoft.Json;

namespace Game.Integration;

/// <summary>
/// Sends requests to the publisher one at a time and retries failures with exponential backoff.
/// An accepted request is never resent, even if the process is killed.
/// </summary>
internal sealed class OmbreluxQueue
{
    /// <summary>The oldest requests are dropped beyond this count.</summary>
    public const int Capacity = 500;

    /// <summary>Holds unsent requests between launches.</summary>
    public const string FileName = "unsent.json";

    /// <summary>Maximum failed requests resent together when batching is enabled.</summary>
    internal const int MaxBatchSize = 50;

    private const int BackoffSteps = 6;
    private const int UnpersistBatchSize = 50;
    private const float ConnectionPollSeconds = 0.5f, MinTimeoutSeconds = 1;

    private readonly List<OmbreluxRequest> _pending = [];
    private readonly List<OmbreluxRequest> _failed = [];
    private List<OmbreluxRequest> _currentBatch = [];
    private bool _isInFlight, _hasPersistedRequests;

    public int Count => _pending.Count + _failed.Count;

    /// <summary>True while a request is in flight or pending. Requests waiting for a retry do not count.</summary>
    public bool IsSending => _currentBatch.Count > 0 || _pending.Count > 0;

    private static IStore Store => Host.Current.Options.Store;

    private static bool IsBatching => OmbreluxCore.Instance?.OpenResponse.internal_config is { batch_events_enabled: true };

    public void Add(OmbreluxRequest request)
    {
        _pending.Add(request);
        Trim();
    }

    /// <summary>Sends the next request unless one is in flight. Call once per frame.</summary>
    public void Process()
    {
        if (_currentBatch.Count > 0)
        {
            return;
        }

        long now = _failed.Count == 0 ? 0 : Utils.Timestamp();
        int due = FindDue(now);
        if (due >= 0 || _pending.Count > 0)
        {
            _currentBatch = due >= 0 ? TakeFailed(due, now) : TakePending();
            Host.Current.Run(Post());
        }
    }

    /// <summary>Saves every request that is not in flight, for the next launch.</summary>
    public void Save()
    {
        List<OmbreluxRequest> unsent = [.. _isInFlight ? [] : _currentBatch, .. _failed, .. _pending];
        if (unsent.Count > 0 || _hasPersistedRequests)
        {
            unsent.ForEach(static request => request.IsPersisted = true);
            Write(unsent);
        }
    }

    public void Restore()
    {
        try
        {
            foreach (var request in JsonConvert.DeserializeObject<List<OmbreluxRequest?>>(Store.Read(FileName) ?? "") ?? [])
            {
                if (request is { data: not null } && ServiceSettings.IsSecureUrl(request.url))
                {
                    request.IsPersisted = _hasPersistedRequests = true;
                    Add(request);
                }
            }
        }
        catch (JsonException exception)
        {
            OmbreluxLog.LogError("OMBRELUX", $"Failed to read the unsent requests of the previous launch: {exception.Message}");
        }
    }

    /// <summary>The delay cycles through 1, 2, 4, 8, 16 and 32 seconds.</summary>
    internal static long GetBackoffMilliseconds(int tryCount) => (1L << Math.Abs(tryCount % BackoffSteps)) * 1000;

    private static bool IsDue(OmbreluxRequest request, long now) => now - request.lastTryTS > GetBackoffMilliseconds(request.tryCount) || request.lastTryTS > now;

    /// <summary>Returns the index of the newest failed request whose backoff has elapsed, or -1.</summary>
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
        List<OmbreluxRequest> taken = IsBatching ? [.. _failed.Where(request => request.url == first.url && IsDue(request, now)).Take(MaxBatchSize)] : [first];
        _failed.RemoveAll(taken.Contains);
        return taken;
    }

    private List<OmbreluxRequest> TakePending()
    {
        var next = _pending[0];
        _pending.RemoveAt(0);
        return [next];
    }

    private IEnumerator<Wait> Post()
    {
        while (!Utils.IsConnected())
        {
            _currentBatch.ForEach(static request => request.isOffline = true);
            yield return Wait.RealSeconds(ConnectionPollSeconds);
        }

        _isInFlight = true;
        yield return Wait.For(UnpersistCurrentBatch());
        var request = MergeBatch(_currentBatch);
        long now = Utils.Timestamp();
        OmbreluxLog.Log("QUEUE", $"POST WITH F&F {ServiceSettings.WithoutCredentials(request.url)}, try {request.tryCount}, {now - request.lastTryTS} ms since the last");
        _currentBatch.ForEach(sent => sent.lastTryTS = now);
        var response =
            PublisherRequests.Send(HttpMethod.Post, request.url, request.data, MathF.Max(ServiceSettings.Current.TimeoutSeconds, MinTimeoutSeconds), request);
        yield return Wait.For(response);
        if (!response.IsSuccess)
        {
            foreach (var sent in _currentBatch)
            {
                sent.tryCount++;
                sent.statusCode = response.Status;
            }

            _failed.AddRange(_currentBatch);
            Trim();
        }

        _currentBatch = [];
        _isInFlight = false;
    }

    /// <summary>
    /// Removes the current batch from the file before sending, so that a kill cannot cause a duplicate.
    /// The next requests are removed as well, to reduce disk writes.
    /// </summary>
    private IEnumerator<Wait> UnpersistCurrentBatch()
    {
        if (!_currentBatch.Exists(static request => request.IsPersisted))
        {
            yield break;
        }

        _currentBatch.ForEach(static request => request.IsPersisted = false);
        List<OmbreluxRequest> persisted = [.. _failed.Concat(_pending).Where(static request => request.IsPersisted)];
        foreach (var request in persisted.Take(UnpersistBatchSize))
        {
            request.IsPersisted = false;
        }

        Write([.. persisted.Skip(UnpersistBatchSize)]);
        var flush = Task.Run(Store.Flush);
        yield return Wait.Until(() => flush.IsCompleted);
    }

    /// <summary>Merges several payloads into one JSON array.</summary>
    private static OmbreluxRequest MergeBatch(List<OmbreluxRequest> requests) => requests.Count == 1 ? requests[0] : new()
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
        _hasPersistedRequests = requests.Count > 0;
        Store.Write(FileName, () => JsonConvert.SerializeObject(requests));
    }

    private void Trim()
    {
        while (Count > Capacity)
        {
            (_failed.Count > 0 ? _failed : _pending).RemoveAt(0);
        }
    }
}
