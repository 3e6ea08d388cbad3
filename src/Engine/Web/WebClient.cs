/*
 * Runs each request as a thread pool task and hands its outcome to the host as a posted action, so
 * a WebResponse is filled in only when the host runs that action. A counter of unfinished
 * requests, raised in Send and lowered in Post, lets WaitForResponses block until the outcomes are
 * queued.
 */
using System.Diagnostics;

namespace Engine;

/// <summary>Sends web requests on the thread pool and delivers the responses on the host's thread.</summary>
internal sealed class WebClient(Host host, HttpMessageHandler? handler) : IDisposable
{
    private const int MaxResponseBytes = 16 * 1024 * 1024;

    /// <summary>How long <see cref="WaitForResponses"/> waits before it takes a server for silent.</summary>
    private const int PatienceSeconds = 5;

    private readonly CancellationTokenSource _shutdown = new();
    /// <summary>
    /// Created on first use. A handler passed in stays the caller's to dispose. The client's own
    /// timeout is off because SendAsync applies one per request.
    /// </summary>
    private readonly Lazy<HttpClient> _client = new(() => new HttpClient(handler ?? new SocketsHttpHandler(), disposeHandler: handler == null)
    {
        Timeout = Timeout.InfiniteTimeSpan,
        MaxResponseContentBufferSize = MaxResponseBytes,
    });

    private int _pendingCount;
    private long _lastSent;

    public WebResponse Send(HttpRequestMessage request, float timeout)
    {
        var result = new WebResponse();
        // Counted before the task starts, so a wait right after Send already sees it.
        Interlocked.Increment(ref _pendingCount);
        _lastSent = Stopwatch.GetTimestamp();
        var http = _client.Value;
        _ = Task.Run(() => SendAsync(http, request, timeout, result));
        return result;
    }

    /// <summary>Waits until all responses are queued for the next frame, unless a server is silent.</summary>
    public void WaitForResponses()
    {
        // Patience runs from the latest Send, not from the start of the wait.
        while (Volatile.Read(ref _pendingCount) > 0 && Stopwatch.GetElapsedTime(_lastSent).TotalSeconds < PatienceSeconds)
        {
            Thread.Sleep(1);
        }
    }

    public void Dispose()
    {
        _shutdown.Cancel();
        // Avoids creating a client just to dispose it.
        if (_client.IsValueCreated)
        {
            _client.Value.Dispose();
        }
    }

    private async Task SendAsync(HttpClient http, HttpRequestMessage request, float timeout, WebResponse result)
    {
        using var cancellation = CancellationTokenSource.CreateLinkedTokenSource(_shutdown.Token);
        try
        {
            if (timeout > 0)
            {
                cancellation.CancelAfter(TimeSpan.FromSeconds(timeout));
            }

            using var response = await http.SendAsync(request, cancellation.Token).ConfigureAwait(false);
            string text = await response.Content.ReadAsStringAsync(cancellation.Token).ConfigureAwait(false);
            // Content headers such as Content-Type are kept apart from the response's own, so both
            // are joined. An HTTP error status does not throw and also completes here.
            var headers = response.Headers.Concat(response.Content.Headers).ToList();
            Post(() => result.Complete((int)response.StatusCode, text, headers));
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

    private void Post(Action complete)
    {
        // Queued before the count drops, so a count of zero means that every outcome has been
        // posted.
        host.Post(complete);
        Interlocked.Decrement(ref _pendingCount);
    }
}
