using System.Globalization;
using System.Net;
using Engine;
using Game.App;
using Game.Core;
using Game.Ui;
using Microsoft.Extensions.Time.Testing;

namespace Game.Tests.Core;

public sealed class ClockTests : IDisposable
{
    private static readonly DateTimeOffset _start = new(2026, 12, 18, 21, 30, 0, TimeSpan.Zero);

    private readonly FakeTimeProvider _device = new(_start);
    private readonly TimeServer _server = new();
    private readonly Host _host;
    private int _reports;

    public ClockTests()
    {
        _device.SetLocalTimeZone(TimeZoneInfo.CreateCustomTimeZone("test", TimeSpan.FromHours(1), "test", "test"));
        _host = new Host(new HostOptions { Clock = _device, HttpHandler = _server, ContentFolder = TestGame.ContentFolder });
        ConfigurationManager.RegisterSettings();
        NetworkReachability.ReachabilityOverride = static () => true;
        TestGame.AddManagers();
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void DeviceClockTicksOnceASecondWhilePaused()
    {
        var clock = new DeviceTimeService();
        int ticks = 0;
        clock.OnTimeUpdate += _ => ticks++;
        _host.Run(clock.Init());
        Time.Scale = 0;
        for (int frame = 0; frame < 330; frame++)
        {
            _host.Step();
            clock.ManualUpdate();
        }

        Assert.Equal(5, ticks);
        Assert.Equal(TimeSpan.FromMinutes(90), ((ITimeService)clock).GetTimeSpanUntilMidnightLocal());
    }

    [Fact]
    public void ServerClockRetriesUntilAValidResponseAndIgnoresTheDeviceClock()
    {
        _server.Responses.Enqueue(null);
        _server.Responses.Enqueue("Sat, 18 Dec 2026 21:00:00 GMT"); // invalid: that date is a Friday
        _server.Responses.Enqueue("Fri, 31 Dec 9999 23:59:59 GMT");
        _server.Responses.Enqueue("Fri, 18 Dec 2026 21:00:00 GMT");
        var clock = StartServerClock();
        _host.RunUntil(() => Sent >= 2, 30);
        _host.Run(0.1f);
        Assert.Equal(0, _reports);
        var dialog = AppManager.Instance.AppManagerUIController.Dialog!;
        Assert.True(dialog.IsEnabled, "The player must be told why the game does not start.");
        _host.RunUntil(() => clock.GetTimeUtc.Year == 2026, 30);
        Assert.True(Time.Real >= 10, "Retries must be delayed.");
        _host.RunUntil(() => !dialog.IsEnabled, 1);

        _device.Advance(TimeSpan.FromHours(5));
        Assert.InRange(clock.GetTimeUtc, new DateTime(2026, 12, 18, 21, 0, 0), new DateTime(2026, 12, 18, 21, 0, 1));
    }

    [Theory]
    [InlineData(599, false)]
    [InlineData(602, true)]
    public void LargeDeviceClockDriftIsReportedOnce(int secondsOff, bool isReported)
    {
        _server.Responses.Enqueue(_start.AddSeconds(-secondsOff).ToString("r", CultureInfo.InvariantCulture));
        _server.Responses.Enqueue(_start.AddSeconds(-secondsOff).ToString("r", CultureInfo.InvariantCulture));
        var clock = StartServerClock();
        _host.RunUntil(() => Sent == 1 && clock.GetTimeUtc.Year == 2026, 10);
        Assert.Equal(isReported ? 1 : 0, _reports);

        clock.OnApplicationFocusGained();
        _host.RunUntil(() => Sent == 2, 10);
        _host.Run(0.1f);
        Assert.Equal(isReported ? 1 : 0, _reports);
    }

    [Fact]
    public void OfflineDialogStaysOpenUntilARetrySucceeds()
    {
        bool isConnected = false;
        NetworkReachability.ReachabilityOverride = () => isConnected;
        _server.Responses.Enqueue("Fri, 18 Dec 2026 21:30:00 GMT");
        var clock = StartServerClock();
        _host.Run(1);
        var dialog = AppManager.Instance.AppManagerUIController.Dialog!;
        Assert.Equal((true, 0), (dialog.IsEnabled, Sent));

        _host.Tap(dialog.OkButton);
        Assert.True(dialog.IsEnabled);
        isConnected = true;
        _host.Run(Modal.DoubleClickSeconds);
        _host.Tap(dialog.OkButton);
        Assert.False(dialog.IsEnabled);
        _host.RunUntil(() => clock.GetTimeUtc.Year == 2026, 10);
    }

    [Theory]
    [InlineData(true, "The game's server does not answer")]
    [InlineData(false, "Please check your internet settings")]
    public void AMessageStaysUntilItsButtonIsPressedAndOnlyThenTheLostConnectionIsReported(bool isReachable, string report)
    {
        NetworkReachability.ReachabilityOverride = () => isReachable;
        var dialogs = AppManager.Instance.AppManagerUIController;
        dialogs.ShowMessage("A GIFT", "For you");
        StartServerClock(); // without a response
        _host.Run(12);
        Assert.Equal((true, "For you"), (dialogs.IsOpen, dialogs.Dialog!.Message));

        _host.Tap(dialogs.Dialog.OkButton);
        _host.RunUntil(() => dialogs.IsOpen, 12);
        Assert.StartsWith(report, dialogs.Dialog.Message);
    }

    private int Sent => _server.Sent;

    private ServerTimeService StartServerClock()
    {
        var clock = new ServerTimeService { TimeUrl = "https://time.test/v2/time" };
        clock.TimeHackDetected += () => _reports++;
        Scenes.Add(new SceneObject { Components = [clock] });
        clock.RunWhileAlive(clock.Init());
        return clock;
    }

    /// <summary>Responds with the queued Date headers; null gives a server error.</summary>
    private sealed class TimeServer : HttpMessageHandler
    {
        public Queue<string?> Responses { get; } = new();

        public int Sent { get; private set; }

        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            Sent++;
            var response = new HttpResponseMessage(Responses.Peek() == null ? HttpStatusCode.InternalServerError : HttpStatusCode.OK);
            response.Headers.TryAddWithoutValidation("Date", Responses.Dequeue() ?? "");
            return Task.FromResult(response);
        }
    }
}
