using System.Diagnostics.CodeAnalysis;
using Engine;

namespace Game;

/// <summary>Loads models before they are needed and lets them go afterwards. A reference is a model's name, or the label of several.</summary>
public abstract class AddressableController
{
    private readonly HashSet<string> _loadedAssetReferences = [];

    /// <summary>What is held now.</summary>
    public IReadOnlyCollection<string> LoadedAssetReferences => _loadedAssetReferences;

    public abstract IEnumerator<Wait> Init();

    public bool IsAssetLoaded(string reference) => _loadedAssetReferences.Contains(reference);

    /// <summary>Ends when the asset is there. One that failed is tried again the next time.</summary>
    public virtual IEnumerator<Wait> TryLoadAsset(string reference)
    {
        if (IsAssetLoaded(reference))
        {
            yield break;
        }

        Exception? problem = null;
        yield return Wait.For(Load(reference), onError: error => problem = error);
        if (problem != null)
        {
            Write($"Failed to load asset: {reference}: {problem.Message}");
            yield break;
        }

        _loadedAssetReferences.Add(reference);
        Write("Asset loaded: " + reference);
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
        if (_loadedAssetReferences.Remove(reference))
        {
            Assets.Release(reference);
            Write("Asset released from memory: " + reference);
        }
    }

    /// <summary>Show a loaded model on a parent.</summary>
    public bool TryInstantiateAsset(string reference, SceneObject parent, [NotNullWhen(true)] out SceneObject? instance)
    {
        instance = IsAssetLoaded(reference)
            ? parent.Add(new SceneObject { Name = reference, Components = [new ModelView { Model = Assets.Get<Model>(reference) }] })
            : null;
        return instance != null;
    }

    protected static void Write(string message) => VaskLogger.Log(message, LogCategoryType.Addressable);

    protected virtual Loading Load(string reference) => Assets.Load<Model>(reference);
}
