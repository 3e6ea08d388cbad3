namespace Engine;

/// <summary>What shows itself in the world. It joins <see cref="Drawing.Things"/> while it is active.</summary>
internal interface IDrawn
{
    /// <summary>Its place in that list, -1 while absent.</summary>
    ref int Slot { get; }

    /// <summary>The object that it belongs to: a stage draws only what is below it.</summary>
    SceneObject Place { get; }

    void Draw(WorldPainter painter);
}
