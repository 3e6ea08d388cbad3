namespace Engine;

/// <summary>Base class of components that draw in the world.</summary>
public abstract class WorldView : Component, IDrawn
{
    private int slot = -1;

    private protected WorldView()
    {
    }

    ref int IDrawn.Slot => ref slot;

    SceneObject IDrawn.Place => Object;

    void IDrawn.Draw(WorldPainter renderer) => Draw(renderer);

    internal abstract void Draw(WorldPainter renderer);

    internal override void ActivityChanged() => Host!.Drawing.Things.Set(this, ActiveInScene);
}
