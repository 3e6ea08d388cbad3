using Engine;
using Game.Core;
using Game.Data;

namespace Game.Integration;

/// <summary>Chooses the game's clock.</summary>
public static class TimeServiceFactory
{
    private const string TimePath = "/v2/time";

    /// <summary>Falls back to device time when server time is off or no host is configured.</summary>
    public static ITimeService Create()
    {
        var settings = Settings.Get<AppRemoteConfig>().data;
        string host = ServiceSettings.Current.Host;
        if (!settings.UseServerTime || host == "")
        {
            return new DeviceTimeService();
        }

        var clock = new ServerTimeService { TimeUrl = host + TimePath };
        clock.SetServerSyncInterval(settings.ServerTimeSyncIntervalInSeconds);
        clock.TimeHackDetected += static () => OmbreluxLogger.Current.TimeHackDetectEvent();
        AppManager.Instance.Object.Add(new SceneObject { Name = "Server Time Service", Components = [clock] });
        return clock;
    }
}
