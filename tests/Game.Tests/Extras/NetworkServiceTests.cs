/*
 * Runs a NetworkService against a switchable reachability function and records its status events
 * over two outages, one during Init and one later.
 */
using Game.Core;
using Game.Extras;
using Game.Ui;

namespace Game.Tests.Extras;

public sealed class NetworkServiceTests : IDisposable
{
    private readonly TestGame _game = TestGame.WithoutBoot();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void NetworkLossIsReportedOncePerOutage()
    {
        bool isConnected = false;
        NetworkReachability.ReachabilityOverride = () => isConnected;
        var received = new List<bool>();
        var service = new NetworkService(true, AppManager.Instance.AppManagerUIController);
        service.OnNetworkStatusChanged += received.Add;
        // Init is a routine that the host runs. It starts offline and must finish within 2 s of
        // the connection's return.
        var start = _game.Host.Run(service.Init());
        _game.Wait(2);
        isConnected = true;
        _game.WaitUntil(() => start.IsDone, 2);
        Watch(2);
        isConnected = false;
        Watch(3);
        Assert.Equal([false, true, false], received);
        Assert.Equal(2, _game.LogLines.Count(line => line.Contains("Internet connection lost!")));

        void Watch(int seconds)
        {
            for (int frame = 0; frame < seconds * 60; frame++)
            {
                // The service does not update itself here, so the test calls ManualUpdate after
                // each step. The 180 offline updates must yield a single report.
                _game.Host.Step();
                service.ManualUpdate();
            }
        }
    }
}
