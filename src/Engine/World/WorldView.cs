namespace Engine;

/// <summary>Base class of components that draw in the world.</summary>
public abstract class WorldView : Component
{
    private protected WorldView()
    {
    }

    internal override void OnActiveChanged() => Host!.Renderer.Drawables.Set(this, ActiveInScene);
}
