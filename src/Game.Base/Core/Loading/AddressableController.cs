using System.Diagnostics.CodeAnalysis;
using Engine;

namespace Game.Core;

/// <summary>Preloads and releases models. A reference is a model name or an asset label.</summary>
public abstract class AddressableController
{
    private readonly Dictionary<string, LoadOperation> _loadedAssets = [];

    public IReadOnlyCollection<string> LoadedAssetReferences => _loadedAssets.Keys;

    public abstract IEnumerator<Wait> Init();

    public bool IsAssetLoaded(string reference) => _loadedAssets.ContainsKey(reference);

    /// <summary>Returns the asset's load handle, starting the load if necessary.</summary>
    public LoadOperation LoadAsset(string reference)
    {
        if (_loadedAssets.TryGetValue(reference, out var loaded))
        {
            LogMessage("Asset already loaded: " + reference);
            return loaded;
        }

        var loading = Load(reference);
        CoroutineRunner.StartCoroutine(TrackLoad(reference, loading));
        return loading;
    }

    /// <summary>Completes when the load ends. A failed load is retried on the next call.</summary>
    public virtual IEnumerator<Wait> TryLoadAsset(string reference)
    {
        if (!IsAssetLoaded(reference))
        {
            yield return Wait.For(TrackLoad(reference, Load(reference)));
        }
    }

    /// <summary>Removes the asset from the cache. Objects that still use it stay valid.</summary>
    public void ReleaseAsset(string reference)
    {
        if (_loadedAssets.Remove(reference))
        {
            Assets.Release(reference);
            LogMessage("Asset released from memory: " + reference);
        }
    }

    /// <summary>Instantiates the model under the parent. Returns false if the model is not loaded.</summary>
    public bool TryInstantiateAsset(string model, SceneObject parent, [NotNullWhen(true)] out SceneObject? instance)
    {
        instance = Assets.IsLoaded<Model>(model)
            ? parent.Add(new SceneObject { Name = model, Components = [new ModelView { Model = Assets.Get<Model>(model) }] })
            : null;
        return instance != null;
    }

    protected static void LogMessage(string message) => VaskLogger.Log(message, LogCategoryType.Addressable);

    /// <summary>Like <see cref="TryLoadAsset"/>, for several assets that load side by side.</summary>
    protected IEnumerator<Wait> TryLoadAssets(IEnumerable<string> references)
    {
        string[] all = [.. references];
        Array.ForEach(all, reference => LoadAsset(reference));
        foreach (string reference in all)
        {
            yield return Wait.For(TryLoadAsset(reference));
        }
    }

    protected virtual LoadOperation Load(string reference) => Assets.Load<Model>(reference);

    private IEnumerator<Wait> TrackLoad(string reference, LoadOperation loading)
    {
        Exception? exception = null;
        yield return Wait.For(loading, onError: error => exception = error);
        if (exception != null)
        {
            LogMessage($"Failed to load asset: {reference}: {exception.Message}");
        }
        else if (_loadedAssets.TryAdd(reference, loading))
        {
            LogMessage("Asset loaded: " + reference);
        }
    }
}
