namespace Game;

/// <summary>Amounts of revenue that are worth an event.</summary>
public sealed class RevenueEventsContainer
{
    public List<RevenueEventContainer> _revenueEventContainers = [];

    /// <summary>All that a revenue has reached.</summary>
    public List<RevenueEventContainer> GetEventData(float revenue) =>
        _revenueEventContainers.FindAll(container => container.Revenue <= revenue);
}

public sealed class RevenueEventContainer
{
    public string EventName = "", AttributionToken = "";
    public float Revenue;
}
