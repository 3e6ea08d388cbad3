/*
 * Serves HTTP on the loopback address for the tests. The constructor starts a loop that accepts
 * clients, and each client is handled on its own: one request is read, recorded and answered by
 * the given function, then the connection closes. One lock guards both the list of requests and
 * the calls of that function. Dispose ends the loop and the pending connections through a shared
 * token.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Game.Tests.Integration;

/// <summary>A minimal local HTTP server.</summary>
internal sealed class LoopbackServer : IDisposable
{
    /// <summary>
    /// Markers rather than responses: Hang keeps the connection open without an answer until
    /// Dispose, Cut closes it without one. Other strings are sent as they are, even if they aren't
    /// valid HTTP.
    /// </summary>
    public const string Hang = "", Cut = "cut";

    /// <summary>
    /// Port 0 lets the system pick a free port, which Address reads once the listener has started.
    /// </summary>
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly CancellationTokenSource _end = new();
    private readonly Func<Request, string> _respond;
    private readonly Lock _lock = new();
    private readonly List<Request> _requests = [];

    /// <param name="respond">Returns the raw HTTP response, <see cref="Hang"/> or <see cref="Cut"/>.</param>
    public LoopbackServer(Func<Request, string> respond)
    {
        _respond = respond;
        _listener.Start();
        _ = Serve();
    }

    public string Address => $"http://127.0.0.1:{((IPEndPoint)_listener.LocalEndpoint).Port}";

    /// <summary>
    /// Returns a copy, so callers can go through it while further requests arrive.
    /// </summary>
    public List<Request> Requests
    {
        get
        {
            lock (_lock)
            {
                return [.. _requests];
            }
        }
    }

    public static string Ok(string text = "{}") => Response("200 OK", text);

    /// <summary>
    /// The length counts UTF-8 bytes, not characters: é is one character but two bytes.
    /// </summary>
    public static string Response(string status, string text = "") =>
        $"HTTP/1.1 {status}\r\nConnection: close\r\nContent-Length: {Encoding.UTF8.GetByteCount(text)}\r\n\r\n{text}";

    public void Dispose()
    {
        _end.Cancel();
        _listener.Dispose();
    }

    private async Task Serve()
    {
        while (!_end.IsCancellationRequested)
        {
            _ = Serve(await _listener.AcceptTcpClientAsync(_end.Token));
        }
    }

    private async Task Serve(TcpClient client)
    {
        using (client)
        {
            var stream = client.GetStream();
            var request = await Read(stream);
            string response;
            // The request is recorded before it is answered, so those left hanging or cut off are
            // listed too. The function runs under the lock and may change captured variables, but
            // should return quickly.
            lock (_lock)
            {
                _requests.Add(request);
                response = _respond(request);
            }

            if (response == Hang)
            {
                await Task.Delay(Timeout.Infinite, _end.Token);
            }
            else if (response != Cut)
            {
                await stream.WriteAsync(Encoding.UTF8.GetBytes(response), _end.Token);
            }
        }
    }

    private async Task<Request> Read(NetworkStream stream)
    {
        var bytes = new List<byte>();
        byte[] buffer = new byte[64 * 1024];
        while (true)
        {
            bytes.AddRange(buffer.AsSpan(0, await stream.ReadAsync(buffer, _end.Token)));
            string text = Encoding.UTF8.GetString([.. bytes]);
            int head = text.IndexOf("\r\n\r\n", StringComparison.Ordinal);
            if (head < 0)
            {
                continue;
            }

            string[] lines = text[..head].Split("\r\n");
            var headers = lines[1..].Select(line => line.Split(": ", 2)).ToDictionary(pair => pair[0], pair => pair[1], StringComparer.OrdinalIgnoreCase);
            // A request may arrive in pieces: with a Content-Length of 10 and 4 body bytes so far,
            // the loop reads on. A missing header counts as 0.
            if (Encoding.UTF8.GetByteCount(text[(head + 4)..]) >= int.Parse(headers.GetValueOrDefault("Content-Length", "0")))
            {
                return new(lines[0].Split(' ')[1], headers, text[(head + 4)..]);
            }
        }
    }

    internal sealed record Request(string Path, Dictionary<string, string> Headers, string Body);
}
