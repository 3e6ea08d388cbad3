using Engine;

namespace Game.Core;

/// <summary>Time service backed by the device's clock.</summary>
public sealed class DeviceTimeService : ITimeService
{
    private const double UpdateIntervalInSeconds = 1;

    private double _lastUpdateTime;
    private bool _initialized;

    public event Action<DateTime>? OnTimeUpdate;

    public DateTime GetTimeUtc => Time.UtcNow.UtcDateTime;

    public IEnumerator<Wait> Init()
    {
        _initialized = false;
        yield return Wait.Frame;
        _initialized = true;
    }

    public void ManualUpdate()
    {
        if (_initialized && Time.Real - _lastUpdateTime >= UpdateIntervalInSeconds)
        {
            _lastUpdateTime = Time.Real;
            OnTimeUpdate?.Invoke(GetTimeUtc);
        }
    }
}
