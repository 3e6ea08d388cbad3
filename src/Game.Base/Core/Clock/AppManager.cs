using Engine;
using Game.Data;
using Game.Integration;

namespace Game.Core;

/// <summary>Owns the game clock and the app-level dialogs.</summary>
public sealed class AppManager : Singleton<AppManager>
{
    private const string TimePath = "/v2/time";

    private ITimeService? _timeService;
    private bool _initialized;

    public ITimeService TimeService => _timeService ?? throw new InvalidOperationException("TimeService is not available before AppManager.Init.");

    public IAppMessages Messages => Object.Find<IAppMessages>() ?? throw new InvalidOperationException("The scene has no UI for messages.");

    /// <summary>Creates the time service and waits until it is ready.</summary>
    public IEnumerator<Wait> Init()
    {
        _initialized = false;
        _timeService = CreateTimeService(Settings.Get<AppRemoteConfig>().data, ServiceSettings.Current.Host);
        yield return Wait.For(_timeService.Init());
        _initialized = true;
    }

    protected override void Update()
    {
        if (_initialized)
        {
            TimeService.ManualUpdate();
        }
    }

    /// <summary>Falls back to device time when server time is off or no host is configured.</summary>
    private ITimeService CreateTimeService(AppRemoteData settings, string host)
    {
        if (!settings.UseServerTime || host == "")
        {
            var device = new DeviceTimeService();
            DataManager.Saving += _ => device.SaveTime();
            return device;
        }

        var clock = new ServerTimeService { TimeUrl = host + TimePath };
        clock.SetServerSyncInterval(settings.ServerTimeSyncIntervalInSeconds);
        Object.Add(new SceneObject { Name = "Server Time Service", Components = [clock] });
        return clock;
    }
}
