/*
 * Stands in for the network in tests: SendAsync records each request and builds the answer from
 * the callback's text. Requests can arrive on other threads while the test steps the host, so one
 * lock guards the list. StepUntil is the waiting loop for such tests, and works with any host.
 */
using System.Diagnostics;
using System.Net;
using Engine;

namespace Game.Tests;

/// <summary>Records web requests and responds with the callback's text, or with 503 if that is null.</summary>
internal sealed class FakeWeb(Func<HttpRequestMessage, string?> respond) : HttpMessageHandler
{
    /// <summary>
    /// Real time, not game time, so a condition that never comes true fails the test instead of
    /// hanging it.
    /// </summary>
    private static readonly TimeSpan _timeout = TimeSpan.FromMinutes(2);

    private readonly Lock _lock = new();
    private readonly List<(string Method, string Address, string Body, HttpRequestMessage Request)> _requests = [];

    public List<(string Method, string Address, string Body, HttpRequestMessage Request)> Requests
    {
        get
        {
            lock (_lock)
            {
                // A copy, which the caller can enumerate while further requests are being added.
                return [.. _requests];
            }
        }
    }

    /// <summary>Steps the host until the condition holds, giving other threads real time.</summary>
    public static void StepUntil(Host host, Func<bool> condition)
    {
        var watch = Stopwatch.StartNew();
        // The condition is checked first, so no frame runs if it already holds.
        while (!condition())
        {
            Assert.True(watch.Elapsed < _timeout, "Timed out waiting for the condition.");
            host.Run(Host.FixedSeconds); // unlike Step, waits for answers
            Thread.Sleep(1);
        }
    }

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        string body = request.Content == null ? "" : await request.Content.ReadAsStringAsync(cancellationToken);
        // The body is read beforehand because a lock can't span an await. The callback runs inside
        // the lock, so calls to it never overlap.
        lock (_lock)
        {
            _requests.Add((request.Method.Method, request.RequestUri!.ToString(), body, request));
            return respond(request) is { } text
                ? new HttpResponseMessage(HttpStatusCode.OK) { Content = new StringContent(text) }
                : new HttpResponseMessage(HttpStatusCode.ServiceUnavailable) { Content = new StringContent("") };
        }
    }
}
