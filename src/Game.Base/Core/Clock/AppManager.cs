using Engine;

namespace Game.Core;

/// <summary>Owns the game clock and the app-level dialogs.</summary>
public sealed class AppManager : Singleton<AppManager>
{
    private ITimeService? _timeService;
    private bool _initialized;

    public ITimeService TimeService => _timeService ?? throw new InvalidOperationException("TimeService is not available before AppManager.Init.");

    /// <summary>The UI's component on the same object.</summary>
    public IAppDialogs Dialogs => Object.Find<IAppDialogs>() ?? throw new InvalidOperationException("The UI of the app-level dialogs is missing.");

    /// <summary>Waits until the time service is ready.</summary>
    public IEnumerator<Wait> Init(ITimeService timeService)
    {
        _initialized = false;
        _timeService = timeService;
        yield return Wait.For(_timeService.Init());
        _initialized = true;
    }

    /// <summary>Also works while the game closes, when the clock may already be gone.</summary>
    internal static void RemoveListener(Action<DateTime> listener)
    {
        if (Exists)
        {
            Instance._timeService?.OnTimeUpdate -= listener;
        }
    }

    protected override void Update()
    {
        if (_initialized)
        {
            TimeService.ManualUpdate();
        }
    }
}
