namespace Engine;

/// <summary>Changes the scene, and adds and finds objects in it.</summary>
public static class Scenes
{
    /// <summary>A load begins; the old scene still lives.</summary>
    [field: ThreadStatic]
    public static Action? LoadStarted { get; set; }

    /// <summary>The new scene stands.</summary>
    [field: ThreadStatic]
    public static Action? Loaded { get; set; }

    /// <summary>Replace the scene. During a load this gives the running one. If preparing fails, the old scene stays.</summary>
    public static Loading Load(Scene next)
    {
        var host = Host.Current;
        if (host.SceneLoading is { IsDone: false } running)
        {
            return running;
        }

        var loading = new Loading();
        host.SceneLoading = loading;
        try
        {
            LoadStarted?.Invoke();
        }
        catch (Exception problem)
        {
            loading.Finish(problem); // or no other scene could ever be loaded
            throw;
        }

        host.Run(Change(host, next, loading));
        return loading;
    }

    /// <summary>Add a thing at the top of the scene.</summary>
    public static T Add<T>(T thing)
        where T : SceneObject
    {
        Host.Current.AddRoot(thing);
        return thing;
    }

    /// <summary>The first T in the scene, an object or a component.</summary>
    public static T? Find<T>(bool alsoInactive = false)
        where T : class
    {
        foreach (var root in Host.Current.Roots)
        {
            if (root.FindBelow<T>(alsoInactive) is { } found)
            {
                return found;
            }
        }

        return null;
    }

    private static IEnumerator<Wait> Change(Host host, Scene next, Loading loading)
    {
        Exception? problem = null;
        yield return Wait.Frame;
        yield return Wait.For(next.CallPrepare(), onError: error => problem = error);
        if (problem != null)
        {
            Log.Write($"{next.GetType().Name} could not be loaded: {problem.Message}");
            loading.Finish(problem);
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
        Loaded?.Invoke();
    }
}
