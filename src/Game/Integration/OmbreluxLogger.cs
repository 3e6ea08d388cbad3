namespace Game;

/// <summary>One method for each event that the analytics know.</summary>
public sealed class OmbreluxLogger
{
    /// <summary>The device's clock was turned.</summary>
    public void TimeHackDetectEvent() => Send("time_hack_detected");

    private static void Send(string name) => VaskLogger.Log($"Event: {name}", LogCategoryType.Default);
}
