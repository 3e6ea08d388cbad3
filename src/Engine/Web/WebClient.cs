namespace Engine;

/// <summary>Sends web requests on other threads and brings the answers to the host's.</summary>
internal sealed class WebClient(Host host, HttpMessageHandler? handler) : IDisposable
{
    private const int LongestAnswer = 16 * 1024 * 1024;

    private readonly CancellationTokenSource ended = new();
    private readonly Lazy<HttpClient> client = new(() => new HttpClient(handler ?? new SocketsHttpHandler(), disposeHandler: handler == null)
    {
        Timeout = Timeout.InfiniteTimeSpan,
        MaxResponseContentBufferSize = LongestAnswer,
    });

    private int running;

    /// <summary>An answer is still to come.</summary>
    public bool IsWaiting => Volatile.Read(ref running) > 0;

    public Answer Send(HttpRequestMessage request, float timeout)
    {
        var answer = new Answer();
        Interlocked.Increment(ref running);
        var sender = client.Value;
        _ = Task.Run(() => Ask(sender, request, timeout, answer));
        return answer;
    }

    public void Dispose()
    {
        ended.Cancel();
        if (client.IsValueCreated)
        {
            client.Value.Dispose();
        }
    }

    private async Task Ask(HttpClient sender, HttpRequestMessage request, float timeout, Answer answer)
    {
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(ended.Token);
        try
        {
            if (timeout > 0)
            {
                patience.CancelAfter(TimeSpan.FromSeconds(timeout));
            }

            using var response = await sender.SendAsync(request, patience.Token).ConfigureAwait(false);
            string text = await response.Content.ReadAsStringAsync(patience.Token).ConfigureAwait(false);
            var headers = response.Headers.Concat(response.Content.Headers).ToList();
            Post(() => answer.Finish((int)response.StatusCode, text, headers));
        }
        catch (OperationCanceledException)
        {
            Post(() => answer.Fail("No answer in time."));
        }
        catch (Exception problem)
        {
            Post(() => answer.Fail(problem.Message));
        }
    }

    private void Post(Action outcome) => host.Post(() =>
    {
        Interlocked.Decrement(ref running);
        outcome();
    });
}
