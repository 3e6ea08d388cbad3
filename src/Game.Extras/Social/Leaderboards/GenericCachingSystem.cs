/*
 * Answers from memory while the value is fresh; otherwise the caller joins a queue. GetData starts
 * a request for the first caller in the queue, and Store or the error handler then empties the
 * queue and answers those in it.
 */
using Engine;

namespace OmbreluxSocial;

/// <summary>Caches one fetched value for a while. Callers that ask during a fetch share it, and its error too.</summary>
internal sealed class GenericCachingSystem<T>(Action<Action<T>, Action<string>> dataRequestAction, int cachingIntervalSeconds)
    where T : class
{
    private List<(Action<T> Response, Action<string>? OnError)> _waitingResponses = [];
    private T? _cachedData;
    private DateTimeOffset _lastCachingDateTime;

    public void GetData(Action<T> response, Action<string>? onError)
    {
        if (_cachedData != null && (Time.UtcNow - _lastCachingDateTime).TotalSeconds <= cachingIntervalSeconds)
        {
            response(_cachedData);
            return;
        }

        _waitingResponses.Add((response, onError));
        if (_waitingResponses.Count == 1)
        {
            dataRequestAction(Store, error => TakeWaiting().ForEach(caller => caller.OnError?.Invoke(error)));
        }
    }

    public void ClearCache() => _cachedData = null;

    private void Store(T data)
    {
        _cachedData = data;
        _lastCachingDateTime = Time.UtcNow;
        TakeWaiting().ForEach(caller => caller.Response(data));
    }

    private List<(Action<T> Response, Action<string>? OnError)> TakeWaiting()
    {
        // The list is swapped before any callback runs, so a callback that calls GetData again
        // meets an empty queue and does not change the list being walked.
        var waiting = _waitingResponses;
        _waitingResponses = [];
        return waiting;
    }
}
