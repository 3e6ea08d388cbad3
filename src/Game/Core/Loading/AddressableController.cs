using System.Diagnostics.CodeAnalysis;
using Engine;

namespace Game;

/// <summary>Loads models before they are needed and lets them go afterwards. A reference is a model's name, or the label of several.</summary>
public abstract class AddressableController
{
    private readonly Dictionary<string, Loading> _loadedAssets = [];

    /// <summary>What is held now.</summary>
    public IReadOnlyCollection<string> LoadedAssetReferences => _loadedAssets.Keys;

    public abstract IEnumerator<Wait> Init();

    public bool IsAssetLoaded(string reference) => _loadedAssets.ContainsKey(reference);

    /// <summary>The load of an asset, which begins now if it isn't there.</summary>
    public Loading LoadAsset(string reference)
    {
        if (_loadedAssets.TryGetValue(reference, out var known))
        {
            Write("Asset already loaded: " + reference);
            return known;
        }

        var loading = Load(reference);
        CoroutineRunner.StartCoroutine(Hold(reference, loading));
        return loading;
    }

    /// <summary>Ends when the asset is there. One that failed is tried again the next time.</summary>
    public virtual IEnumerator<Wait> TryLoadAsset(string reference)
    {
        if (!IsAssetLoaded(reference))
        {
            yield return Wait.For(Hold(reference, Load(reference)));
        }
    }

    /// <summary>Load all assets of a label for good.</summary>
    public static IEnumerator<Wait> LoadAssets(string label)
    {
        Write("Loading started for objects labeled as: " + label);
        yield return Wait.For(Assets.LoadLabel(label), onError: error => Write(error.Message));
        Write("Loaded objects labeled as: " + label);
    }

    /// <summary>Let it go. What still uses it keeps it.</summary>
    public void ReleaseAsset(string reference)
    {
        if (_loadedAssets.Remove(reference))
        {
            Assets.Release(reference);
            Write("Asset released from memory: " + reference);
        }
    }

    /// <summary>Show a model on a parent, if it has been loaded.</summary>
    public bool TryInstantiateAsset(string model, SceneObject parent, [NotNullWhen(true)] out SceneObject? instance)
    {
        instance = Assets.IsLoaded<Model>(model)
            ? parent.Add(new SceneObject { Name = model, Components = [new ModelView { Model = Assets.Get<Model>(model) }] })
            : null;
        return instance != null;
    }

    /// <summary>The same, for what is needed of it.</summary>
    public bool TryInstantiateAsset<T>(string model, SceneObject parent, [NotNullWhen(true)] out T? part)
        where T : class
    {
        part = null;
        if (TryInstantiateAsset(model, parent, out var instance) && (part = instance.Find<T>()) == null)
        {
            instance.Destroy();
        }

        return part != null;
    }

    protected static void Write(string message) => VaskLogger.Log(message, LogCategoryType.Addressable);

    protected virtual Loading Load(string reference) => Assets.Load<Model>(reference);

    private IEnumerator<Wait> Hold(string reference, Loading loading)
    {
        Exception? problem = null;
        yield return Wait.For(loading, onError: error => problem = error);
        if (problem != null)
        {
            Write($"Failed to load asset: {reference}: {problem.Message}");
        }
        else if (_loadedAssets.TryAdd(reference, loading))
        {
            Write("Asset loaded: " + reference);
        }
    }
}
