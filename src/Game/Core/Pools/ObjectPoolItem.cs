/*
 * Passes a template and its amount to PoolHelper for filling, and later logs from the pool's own
 * counters how often it fell short.
 */
using Engine;

namespace Game;

/// <summary>How many of a template's things are made before they are needed.</summary>
public sealed record ObjectPoolItem(Template ObjectToPool, int AmountToPool, bool ShouldExpand)
{
    public void Populate() => PoolHelper.Populate(ObjectToPool, AmountToPool, ShouldExpand);

    public void LogGetInstanceAttemptsReport()
    {
        var pool = ObjectToPool.Pool;
        Log("missed", pool.Refused);
        // Things made beyond the first filling: 25 made and 20 filled count as 5.
        Log("expanded", pool.Made - pool.Filled);
    }

    private void Log(string what, int count)
    {
        if (count > 0)
        {
            VaskLogger.Log(
                $"{ObjectToPool.Name.Bold()} pool {what.Bold()} {count.ToString().White()} times to provide an instance!",
                LogCategoryType.ObjectPool);
        }
    }
}
