/*
 * Works out which milestones a revenue figure has reached, logs those not yet marked as sent in
 * the usage data, and marks them there. SendEventOriginal does this; SendEvent writes one log line
 * and touches neither milestones nor marks.
 */
using System.Globalization;
using Game.Core;
using Game.Data;

namespace Game.Extras;

/// <summary>Sends each revenue milestone event once per installation.</summary>
public sealed class RevenueEventController(RevenueEventsContainer revenueEventsContainer)
{
    public void SendEvent(float revenue) => VaskLogger.Log("By passing revenue event", LogCategoryType.IAP);

    public void SendEventOriginal(float revenue)
    {
        var usage = AppUsageData.Current;
        foreach (var container in revenueEventsContainer.GetEventData(revenue))
        {
            if (!usage.HasEventSend(container.EventName))
            {
                // The invariant culture keeps the decimal point, so 0.5 is not logged as "0,5" on
                // some devices.
                string amount = container.Revenue.ToString(CultureInfo.InvariantCulture);
                VaskLogger.Log($"Revenue event send: {container.EventName}, {container.AttributionToken}, {amount}", LogCategoryType.Default);
                usage.SaveSendRevenueEvent(container.EventName);
            }
        }
    }
}
