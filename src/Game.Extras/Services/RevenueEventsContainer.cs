namespace Game.Extras;

/// <summary>The revenue milestones that trigger an event.</summary>
public sealed class RevenueEventsContainer
{
    public List<RevenueEventContainer> _revenueEventContainers = [];

    /// <summary>Returns every milestone at or below the given revenue.</summary>
    public List<RevenueEventContainer> GetEventData(float revenue) =>
        _revenueEventContainers.FindAll(container => container.Revenue <= revenue);
}

public sealed class RevenueEventContainer
{
    public string EventName = "", AttributionToken = "";
    public float Revenue;
}
