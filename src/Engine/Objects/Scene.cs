namespace Engine;

/// <summary>A scene loads its assets over several frames, then builds its objects in a single frame.</summary>
public abstract class Scene
{
    /// <summary>Loads assets while the previous scene is still running.</summary>
    protected virtual IEnumerator<Wait> Prepare()
    {
        yield break;
    }

    /// <summary>Adds the scene's objects.</summary>
    protected abstract void Build();

    internal IEnumerator<Wait> CallPrepare() => Prepare();

    internal void CallBuild() => Build();
}
