/*
 * Pairs a template with its prewarm settings, fills its pool through PoolHelper, and logs how
 * often that pool fell short.
 */
using Engine;

namespace Game.Core;

/// <summary>A template and the number of instances to prewarm.</summary>
public sealed record ObjectPoolItem(Template ObjectToPool, int AmountToPool, bool ShouldExpand)
{
    public void Populate() => PoolHelper.Populate(ObjectToPool, AmountToPool, ShouldExpand);

    public void LogGetInstanceAttemptsReport()
    {
        var pool = ObjectToPool.Pool;
        Log("missed", pool.RefusedCount);
        // Instances beyond the prewarmed ones were created on demand: 13 created and 10 prewarmed
        // report 3 expansions.
        Log("expanded", pool.CreatedCount - pool.PrewarmedCount);
    }

    private void Log(string action, int count)
    {
        // A pool that never fell short logs nothing.
        if (count > 0)
        {
            VaskLogger.Log(
                $"{ObjectToPool.Name.Bold()} pool {action.Bold()} {count.ToString().White()} times to provide an instance!",
                LogCategoryType.ObjectPool);
        }
    }
}
