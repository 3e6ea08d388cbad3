namespace Engine;

/// <summary>Base class of components that draw in the world.</summary>
public abstract class WorldView : Component, IDrawable
{
    private int _slot = -1;

    private protected WorldView()
    {
    }

    ref int IDrawable.Slot => ref _slot;

    SceneObject IDrawable.Owner => Object;

    void IDrawable.Draw(WorldRenderer renderer) => Draw(renderer);

    internal abstract void Draw(WorldRenderer renderer);

    internal override void OnActiveChanged() => Host!.Renderer.Drawables.Set(this, ActiveInScene);
}
