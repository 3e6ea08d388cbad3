using Engine;
using Game.App;
using Game.Player;
using Game.Ui;

namespace Game.Core;

/// <summary>Prewarms the object pools at boot and reclaims gameplay objects between levels.</summary>
public sealed class ObjectPoolManager : Singleton<ObjectPoolManager>
{
    /// <summary>Gameplay pools; their objects are returned whenever a level or scene loads.</summary>
    public ObjectPoolData GameplayPoolData { get; } = new();

    /// <summary>UI pools; their objects are never returned automatically.</summary>
    public ObjectPoolData UiPoolData { get; } = new();

    public void Init()
    {
        SceneFlowManager.OnSceneLoadStarted += CleanPooledObjects;
        SceneFlowManager.OnSceneLoaded += CleanPooledObjects; // the old scene plays on while the new one loads
        Pool.Exhausted += PoolHelper.LogPoolExhausted;
        GameplayTemplates.AddTo(GameplayPoolData);
        UiPoolData.Add(RewardDisplayView.Template, 12);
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
        SceneFlowManager.OnSceneLoadStarted -= CleanPooledObjects;
        SceneFlowManager.OnSceneLoaded -= CleanPooledObjects;
    }
}
