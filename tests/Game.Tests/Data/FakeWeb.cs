/*
 * Replaces the network in tests: each request is recorded with its body, then the delegate picks
 * the reply, where text becomes a 200 and null a 503. Sends can run on other threads, so recording
 * and answering share one lock, and Requests returns a copy that stays stable while more arrive.
 */
using System.Net;
using Engine;

namespace Game.Tests;

/// <summary>Answers web requests and remembers them.</summary>
internal sealed class FakeWeb(Func<HttpRequestMessage, string?> answer) : HttpMessageHandler
{
    private readonly Lock _gate = new();
    private readonly List<(string Method, string Address, string Body, HttpRequestMessage Request)> _requests = [];

    public List<(string Method, string Address, string Body, HttpRequestMessage Request)> Requests
    {
        get
        {
            lock (_gate)
            {
                return [.. _requests];
            }
        }
    }

    /// <summary>Step the host while answers travel through other threads.</summary>
    public static void Settle(Host host, Func<bool> condition)
    {
        // The limit is real time, not game time, so a condition that never holds fails the test.
        var end = DateTime.UtcNow.AddSeconds(20);
        while (!condition())
        {
            Assert.True(DateTime.UtcNow < end, "Nothing came.");
            host.Step();
            Thread.Sleep(1);
        }
    }

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        // Read before the lock is taken, because C# allows no await inside it.
        string body = request.Content == null ? "" : await request.Content.ReadAsStringAsync(cancellationToken);
        lock (_gate)
        {
            _requests.Add((request.Method.Method, request.RequestUri!.ToString(), body, request));
            return answer(request) is { } text
                ? new HttpResponseMessage(HttpStatusCode.OK) { Content = new StringContent(text) }
                : new HttpResponseMessage(HttpStatusCode.ServiceUnavailable) { Content = new StringContent("") };
        }
    }
}
