using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;

namespace Engine.Tests;

/// <summary>Sends real requests to a loopback server.</summary>
public sealed class WebTests : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly Host _host = new(new HostOptions());

    public WebTests()
    {
        HttpClient.DefaultProxy = new WebProxy(); // none, even if the environment names one
        _listener.Start();
    }

    private int Port => ((IPEndPoint)_listener.LocalEndpoint).Port;

    public void Dispose()
    {
        _host.Dispose();
        _listener.Dispose();
    }

    [Theory]
    [InlineData("HTTP/1.1 200 OK\r\nDate: today\r\nContent-Length: 2\r\n\r\nhi", 200, "hi", "today")]
    [InlineData("HTTP/1.1 503 Busy\r\nContent-Length: 5\r\n\r\nlater", 503, "later", null)]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\ncut", 0, "", null)]
    [InlineData("nonsense", 0, "", null)]
    [InlineData("", 0, "", null)]
    public void EveryRequestHasOneOutcome(string response, int status, string text, string? date)
    {
        _ = Respond(response);
        var result = SendAndWait("http");
        Assert.Equal((status, text, date), (result.Status, result.Text, result.Header("Date")));
        Assert.Equal(status == 0, result.Failure != null);
    }

    [Fact]
    public void UnresponsiveServerTimesOut() => Assert.NotNull(SendAndWait("http", timeout: 1).Failure);

    [Fact]
    public void UntrustedCertificateIsRejected()
    {
        var bytesReceived = ServeWithUntrustedCertificate();
        Assert.NotNull(SendAndWait("https").Failure);
        Assert.False(bytesReceived is { IsCompletedSuccessfully: true, Result: > 0 });
    }

    private static X509Certificate2 CreateSelfSignedCertificate()
    {
        using var key = RSA.Create(2048);
        var request = new CertificateRequest("CN=localhost", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        using var certificate = request.CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddDays(1));
        return X509CertificateLoader.LoadPkcs12(certificate.Export(X509ContentType.Pfx), null);
    }

    private async Task Respond(string response)
    {
        using var client = await _listener.AcceptTcpClientAsync();
        var stream = client.GetStream();
        await stream.ReadAtLeastAsync(new byte[1000], 1);
        _listener.Stop(); // the client connects again after an empty response
        await stream.WriteAsync(Encoding.ASCII.GetBytes(response));
    }

    private async Task<int> ServeWithUntrustedCertificate()
    {
        using var client = await _listener.AcceptTcpClientAsync();
        using var stream = new SslStream(client.GetStream());
        await stream.AuthenticateAsServerAsync(CreateSelfSignedCertificate());
        return await stream.ReadAsync(new byte[1000]);
    }

    private WebResponse SendAndWait(string scheme, float timeout = 30)
    {
        var result = Web.Send(new HttpRequestMessage(HttpMethod.Get, $"{scheme}://localhost:{Port}/"), timeout);
        while (!result.IsDone)
        {
            _host.Step();
            Thread.Sleep(1);
        }

        return result;
    }
}
