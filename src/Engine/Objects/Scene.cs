namespace Engine;

/// <summary>What the game shows at one time: it loads what it needs over some frames, then builds its objects at once.</summary>
public abstract class Scene
{
    /// <summary>Load assets while the old scene is still there.</summary>
    protected virtual IEnumerator<Wait> Prepare()
    {
        yield break;
    }

    /// <summary>Add the scene's objects.</summary>
    protected abstract void Build();

    internal IEnumerator<Wait> CallPrepare() => Prepare();

    internal void CallBuild() => Build();
}
