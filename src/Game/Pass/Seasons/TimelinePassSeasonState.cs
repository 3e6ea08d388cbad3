using Game.Core;

namespace Game.Pass;

/// <summary>One state of a season. Entering it writes its status to the saved game before <paramref name="enter"/> runs.</summary>
public sealed class TimelinePassSeasonState(TimelinePassData data, SeasonStatus status, Action? enter = null, Action? tick = null) : IState
{
    public SeasonStatus Status => status;

    public void OnEnter()
    {
        data.SeasonStatus = status;
        VaskLogger.Log($"Timeline pass state changed to: {status}", LogCategoryType.TimelinePass);
        enter?.Invoke();
    }

    public void Tick() => tick?.Invoke();

    public void OnExit()
    {
    }
}
