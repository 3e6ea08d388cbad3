namespace Engine;

/// <summary>An object drawn in the world. It is listed in <see cref="Renderer.Drawables"/> while active.</summary>
internal interface IDrawable
{
    /// <summary>Index in the list of drawables; -1 while inactive.</summary>
    ref int Slot { get; }

    /// <summary>Decides where this is drawn: a model stage draws only its descendants.</summary>
    SceneObject Owner { get; }

    void Draw(WorldRenderer renderer);
}
