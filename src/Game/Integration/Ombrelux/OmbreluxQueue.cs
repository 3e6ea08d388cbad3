using Engine;
using Newtonsoft.Json;

namespace Game;

/// <summary>Events and other records on their way to the publisher. What fails is tried again, less and less often.</summary>
internal sealed class OmbreluxQueue
{
    /// <summary>Of a long time without a server only the newest are kept.</summary>
    public const int Capacity = 500;

    private const int BackOffSteps = 6;
    private const float PostTimeout = 30;

    private readonly List<OmbreluxRequest> _waiting = [];
    private readonly List<OmbreluxRequest> _failed = [];
    private readonly List<OmbreluxRequest> _posted = [];

    public int Count => _waiting.Count + _failed.Count;

    public void Add(OmbreluxRequest request)
    {
        _waiting.Add(request);
        if (Count > Capacity)
        {
            (_failed.Count > 0 ? _failed : _waiting).RemoveAt(0);
        }
    }

    public void Process()
    {
        long now = Utils.Timestamp();
        for (int i = _failed.Count - 1; i >= 0; i--)
        {
            if (now - _failed[i].lastTryTS > BackOff(_failed[i].tryCount) || _failed[i].lastTryTS > now)
            {
                Post(_failed[i]);
                _failed.RemoveAt(i);
            }
        }

        foreach (var request in _waiting)
        {
            Post(request);
        }

        _waiting.Clear();
    }

    /// <summary>Keep what no server has taken yet for the next start. Something may arrive twice, but nothing is lost.</summary>
    public void Save()
    {
        var all = _posted.Concat(_failed).Concat(_waiting).TakeLast(Capacity).ToList();
        if (all.Count > 0)
        {
            Preferences.Set(OmbreluxConstants.EVENT_QUEUE, JsonConvert.SerializeObject(all));
        }
        else
        {
            Preferences.Delete(OmbreluxConstants.EVENT_QUEUE);
        }
    }

    public void Restore()
    {
        try
        {
            var saved = JsonConvert.DeserializeObject<List<OmbreluxRequest?>>(Preferences.Get(OmbreluxConstants.EVENT_QUEUE, ""));
            foreach (var request in saved ?? [])
            {
                if (request is { data: not null } && ServiceSettings.IsSafe(request.url))
                {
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

    private void Post(OmbreluxRequest request)
    {
        _posted.Add(request);
        Host.Current.Run(PostWhenConnected(request));
    }

    private IEnumerator<Wait> PostWhenConnected(OmbreluxRequest request)
    {
        OmbreluxLog.Log("QUEUE", $"POST WITH F&F {request.url}, try {request.tryCount}, {Utils.Timestamp() - request.lastTryTS} ms since the last");
        yield return Wait.Until(static () => Utils.IsConnected());
        request.lastTryTS = Utils.Timestamp();
        var answer = PublisherRequests.Send(HttpMethod.Post, request.url, request.data, PostTimeout, request);
        yield return Wait.For(answer);
        _posted.Remove(request);
        if (!answer.IsSuccess)
        {
            request.tryCount++;
            request.statusCode = answer.Status;
            _failed.Add(request);
            if (Count > Capacity)
            {
                _failed.RemoveAt(0);
            }
        }
    }
}
