namespace Engine;

/// <summary>A component that shows something in the world.</summary>
public abstract class WorldView : Component, IDrawn
{
    private protected WorldView()
    {
    }

    int ISlotted.Slot { get; set; } = -1;

    SceneObject IDrawn.Place => Object;

    void IDrawn.Draw(WorldPainter painter) => Draw(painter);

    internal abstract void Draw(WorldPainter painter);

    internal override void ActivityChanged() => Host!.Drawing.Things.Set(this, ActiveInScene);
}
