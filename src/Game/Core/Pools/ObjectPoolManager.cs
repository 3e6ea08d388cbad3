using Engine;

namespace Game;

/// <summary>Fills the pools at the start and empties the runs of what is left in them.</summary>
public sealed class ObjectPoolManager : Singleton<ObjectPoolManager>
{
    /// <summary>What appears in runs: called back whenever a level or a scene is loaded.</summary>
    public ObjectPoolData GameplayPoolData { get; } = new();

    /// <summary>Parts of screens. They are never called back.</summary>
    public ObjectPoolData UiPoolData { get; } = new();

    public void Init()
    {
        SceneFlowManager.OnSceneLoadStarted += CleanPooledObjects;
        Pool.RanOut = PoolHelper.Report;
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

    protected override void OnDestroyed() => SceneFlowManager.OnSceneLoadStarted -= CleanPooledObjects;
}
