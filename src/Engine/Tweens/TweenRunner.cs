namespace Engine;

/// <summary>All tweens and sequences of a host.</summary>
internal sealed class TweenRunner(Host host)
{
    public void Step(float delta) => _ = host;

    /// <summary>A thing was destroyed: its tweens end silently.</summary>
    public void Forget(SceneItem target) { }

    /// <summary>A pooled thing goes idle: no tween of it or of anything below may reach its next user.</summary>
    public void ForgetTree(SceneObject target) { }
}
