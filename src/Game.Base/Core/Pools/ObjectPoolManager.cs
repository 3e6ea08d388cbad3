using Engine;

namespace Game.Core;

/// <summary>Prewarms the templates that features add, and reclaims gameplay objects between levels.</summary>
public sealed class ObjectPoolManager : Singleton<ObjectPoolManager>
{
    /// <summary>Gameplay pools; their objects are returned whenever a level or scene loads.</summary>
    public ObjectPoolData GameplayPoolData { get; } = new();

    /// <summary>UI pools; their objects are never returned automatically.</summary>
    public ObjectPoolData UiPoolData { get; } = new();

    public void Init()
    {
        Scenes.LoadStarted += CleanPooledObjects;
        Scenes.Loaded += CleanPooledObjects; // the old scene plays on while the new one loads
        Pool.Exhausted += PoolHelper.LogPoolExhausted;
        GameplayPoolData.PopulatePool();
        UiPoolData.PopulatePool();
    }

    public void CleanPooledObjects() => GameplayPoolData.ReturnEveryPooledObjectToPool();

    public void LogPoolsGetInstanceAttemptsReport()
    {
        GameplayPoolData.LogPoolsGetInstanceAttemptsReport();
        UiPoolData.LogPoolsGetInstanceAttemptsReport();
    }

    protected override void OnDestroyed()
    {
        Scenes.LoadStarted -= CleanPooledObjects;
        Scenes.Loaded -= CleanPooledObjects;
    }
}
