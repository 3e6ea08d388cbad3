namespace Engine;

/// <summary>Sends web requests on the thread pool and delivers the responses on the host's thread.</summary>
internal sealed class WebClient(Host host, HttpMessageHandler? handler) : IDisposable
{
    private const int MaxResponseBytes = 16 * 1024 * 1024;

    private readonly CancellationTokenSource shutdown = new();
    private readonly Lazy<HttpClient> client = new(() => new HttpClient(handler ?? new SocketsHttpHandler(), disposeHandler: handler == null)
    {
        Timeout = Timeout.InfiniteTimeSpan,
        MaxResponseContentBufferSize = MaxResponseBytes,
    });

    private int pendingCount;

    public bool IsWaiting => Volatile.Read(ref pendingCount) > 0;

    public Answer Send(HttpRequestMessage request, float timeout)
    {
        var result = new Answer();
        Interlocked.Increment(ref pendingCount);
        var http = client.Value;
        _ = Task.Run(() => SendAsync(http, request, timeout, result));
        return result;
    }

    public void Dispose()
    {
        shutdown.Cancel();
        if (client.IsValueCreated)
        {
            client.Value.Dispose();
        }
    }

    private async Task SendAsync(HttpClient http, HttpRequestMessage request, float timeout, Answer result)
    {
        using var cancellation = CancellationTokenSource.CreateLinkedTokenSource(shutdown.Token);
        try
        {
            if (timeout > 0)
            {
                cancellation.CancelAfter(TimeSpan.FromSeconds(timeout));
            }

            using var response = await http.SendAsync(request, cancellation.Token).ConfigureAwait(false);
            string text = await response.Content.ReadAsStringAsync(cancellation.Token).ConfigureAwait(false);
            var headers = response.Headers.Concat(response.Content.Headers).ToList();
            Post(() => result.Finish((int)response.StatusCode, text, headers));
        }
        catch (OperationCanceledException)
        {
            Post(() => result.Fail("The request timed out."));
        }
        catch (Exception exception)
        {
            Post(() => result.Fail(exception.Message));
        }
    }

    private void Post(Action complete) => host.Post(() =>
    {
        Interlocked.Decrement(ref pendingCount);
        complete();
    });
}
