/*
 * Keeps a running revenue total, loaded from preferences on construction and written back on each
 * update.
 */
using Engine;

namespace Game.Integration;

/// <summary>Tracks this installation's lifetime value (LTV) from ads and purchases.</summary>
public sealed class LtvManager
{
    private const string RevenueKey = "LtvManagerltv_storage_key";

    private static readonly PerHost<LtvManager> _instance = new(static () => new());

    private LtvManager() { }

    public float LifeTimeRevenue { get; private set; } = Preferences.Get(RevenueKey, 0f);

    public static LtvManager GetInstance() => _instance.Value;

    public void UpdateRevenue(float rev)
    {
        LifeTimeRevenue += rev;
        Preferences.Set(RevenueKey, LifeTimeRevenue);
        Preferences.Flush();
        // Runs last because dynamic event conditions read the ltv variable, which must already
        // include this revenue.
        PavlorEventUtils.GetInstance().SendRevenueEvents(rev);
    }
}
