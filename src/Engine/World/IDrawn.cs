namespace Engine;

/// <summary>An object drawn in the world. It is listed in <see cref="Drawing.Things"/> while active.</summary>
internal interface IDrawn
{
    /// <summary>Index in the list of drawables; -1 while inactive.</summary>
    ref int Slot { get; }

    /// <summary>Decides where this is drawn: a model stage draws only its descendants.</summary>
    SceneObject Place { get; }

    void Draw(WorldPainter renderer);
}
