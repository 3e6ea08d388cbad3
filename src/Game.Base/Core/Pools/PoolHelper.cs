using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Engine;

namespace Game.Core;

/// <summary>Takes objects from template pools and returns them.</summary>
public static class PoolHelper
{
    /// <summary>Prewarms the template's pool.</summary>
    public static void Populate(Template template, int count, bool shouldExpand = true)
    {
        template.Pool.CanGrow = shouldExpand;
        template.Pool.Prewarm(count);
    }

    public static bool TryGetPooledObject<T>(Template<T> template, [NotNullWhen(true)] out T? instance)
        where T : SceneObject =>
        (instance = GetPooledObject(template)) != null;

    public static bool TryGetPooledObject<T>(
        Template<T> template, Vector3 position, Quaternion rotation, [NotNullWhen(true)] out T? instance)
        where T : SceneObject =>
        (instance = GetPooledObject(template, position, rotation)) != null;

    /// <summary>Returns null if the pool is empty and cannot grow.</summary>
    public static T? GetPooledObject<T>(Template<T> template)
        where T : SceneObject =>
        template.Take();

    public static T? GetPooledObject<T>(Template<T> template, SceneObject parent, bool worldPositionStays = false)
        where T : SceneObject
    {
        var instance = GetPooledObject(template);
        instance?.SetParent(parent, worldPositionStays);
        return instance;
    }

    public static T? GetPooledObject<T>(Template<T> template, Vector3 position, Quaternion rotation, SceneObject? parent = null)
        where T : SceneObject
    {
        var instance = GetPooledObject(template);
        if (instance != null)
        {
            instance.WorldPosition = position;
            instance.WorldRotation = rotation;
            if (parent != null)
            {
                instance.SetParent(parent);
            }
        }

        return instance;
    }

    /// <summary>Returns true if every instance is in use and the pool cannot grow.</summary>
    public static bool IsPoolFull(Template template) => template.Pool is { IdleCount: 0, CanGrow: false };

    /// <summary>Returns the object to its pool, or destroys it if it is not pooled. Safe to call twice.</summary>
    public static void ReturnToPool(SceneObject instance) => instance.Return();

    public static void ReturnEveryPooledObjectToPool(Template template) => template.Pool.ReturnAll();

    public static bool IsInPool(SceneObject instance) => instance.IsIdle;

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
