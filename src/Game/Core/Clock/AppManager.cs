using Engine;

namespace Game;

/// <summary>The shell around the game: its clock, and the word about a missing connection.</summary>
public sealed class AppManager : Singleton<AppManager>
{
    private const string TimePath = "/v2/time";

    private ITimeService? _timeService;
    private bool _initialized;

    public ITimeService TimeService => _timeService ?? throw new InvalidOperationException("The game's clock is chosen by AppManager.Init.");

    public AppManagerUIController AppManagerUIController => Object.GetOrAdd<AppManagerUIController>();

    /// <summary>Choose the clock and wait until it can be used.</summary>
    public IEnumerator<Wait> Init()
    {
        _initialized = false;
        _timeService = ChooseClock(ConfigurationManager.Instance.ConfigurationSO.AppRemoteConfig.data, ServiceSettings.Current.Host);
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

    /// <summary>Without a host to ask, the machine's clock has to do.</summary>
    private ITimeService ChooseClock(AppRemoteData settings, string host)
    {
        if (!settings.UseServerTime || host == "")
        {
            return new DeviceTimeService();
        }

        var clock = new ServerTimeService { TimeUrl = host + TimePath };
        clock.SetServerSyncInterval(settings.ServerTimeSyncIntervalInSeconds);
        Object.Add(new SceneObject { Name = "Server Time Service", Components = [clock] });
        return clock;
    }
}
