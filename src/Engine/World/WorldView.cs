namespace Engine;

/// <summary>A component that shows something in the world.</summary>
public abstract class WorldView : Component, IDrawn
{
    private int slot = -1;

    private protected WorldView()
    {
    }

    ref int IDrawn.Slot => ref slot;

    SceneObject IDrawn.Place => Object;

    void IDrawn.Draw(WorldPainter painter) => Draw(painter);

    internal abstract void Draw(WorldPainter painter);

    internal override void ActivityChanged() => Host!.Drawing.Things.Set(this, ActiveInScene);
}
