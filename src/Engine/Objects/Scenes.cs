namespace Engine;

/// <summary>Loads scenes, and adds and finds objects in the current one.</summary>
public static class Scenes
{
    private static readonly HostEvent<Action> _loadStarted = new(), _loaded = new();

    /// <summary>Raised when a load starts, while the old scene still exists.</summary>
    public static event Action LoadStarted { add => _loadStarted.Add(value); remove => _loadStarted.Remove(value); }

    /// <summary>Raised after the new scene is built.</summary>
    public static event Action Loaded { add => _loaded.Add(value); remove => _loaded.Remove(value); }

    /// <summary>Replaces the scene. If a load is in progress, returns that load instead. If preparing fails, the old scene stays.</summary>
    public static LoadOperation Load(Scene next)
    {
        var host = Host.Current;
        if (host.SceneLoading is { IsDone: false } running)
        {
            return running;
        }

        var loading = new LoadOperation();
        host.SceneLoading = loading;
        try
        {
            _loadStarted.Listeners?.Invoke();
        }
        catch (Exception exception)
        {
            loading.Finish(exception); // otherwise the unfinished load would block all later ones
            throw;
        }

        host.Run(Change(host, next, loading));
        return loading;
    }

    /// <summary>Adds an object as a scene root.</summary>
    public static T Add<T>(T obj)
        where T : SceneObject
    {
        Host.Current.AddRoot(obj);
        return obj;
    }

    /// <summary>The first object or component of type T in the scene.</summary>
    public static T? Find<T>(bool includeInactive = false)
        where T : class
    {
        foreach (var root in Host.Current.Roots)
        {
            if (root.FindInTree<T>(includeInactive) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    private static IEnumerator<Wait> Change(Host host, Scene next, LoadOperation loading)
    {
        Exception? exception = null;
        yield return Wait.Frame;
        yield return Wait.For(next.CallPrepare(), onError: error => exception = error);
        if (exception != null)
        {
            Log.Write($"{next.GetType().Name} could not be loaded: {exception.Message}");
            loading.Finish(exception);
            yield break;
        }

        for (int i = host.Roots.Count - 1; i >= 0; i--)
        {
            if (i < host.Roots.Count && !host.Roots[i].KeepAcrossScenes)
            {
                host.Roots[i].DestroyNow();
            }
        }

        try
        {
            next.CallBuild();
        }
        catch (Exception error)
        {
            loading.Finish(error);
            throw;
        }

        loading.Finish();
        _loaded.Listeners?.Invoke();
    }
}
