using Engine;

namespace Game.Core;

/// <summary>
/// Fills and empties whole pools, and reports those that run out. Single objects are taken with <see cref="Template{T}.Take"/> and given
/// back with <see cref="SceneObject.Return"/>.
/// </summary>
public static class PoolHelper
{
    /// <summary>Prewarms the template's pool.</summary>
    public static void Populate(Template template, int count, bool shouldExpand = true)
    {
        template.Pool.CanGrow = shouldExpand;
        template.Pool.Prewarm(count);
    }

    public static void ReturnEveryPooledObjectToPool(Template template) => template.Pool.ReturnAll();

    /// <summary>Logs only the first time a pool runs out or grows.</summary>
    internal static void LogPoolExhausted(Pool pool)
    {
        string? line = pool switch
        {
            { CanGrow: false, RefusedCount: 1 } => $"All of the objects are currently being utilized for: {pool.Name}!",
            { CanGrow: false } => null,
            { CreatedCount: 1 } => $"Missing pool for {pool.Name}, created one with an instance!",
            _ when pool.CreatedCount == pool.PrewarmedCount + 1 => $"Pool expanded for {pool.Name}!",
            _ => null,
        };
        if (line != null)
        {
            VaskLogger.Log(line, LogCategoryType.ObjectPool);
        }
    }
}
