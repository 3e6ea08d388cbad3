namespace Engine;

public enum DrawStep
{
    /// <summary>Switches camera: <see cref="DrawCommand.First"/> is an index into <see cref="Frame.Views"/>.</summary>
    View,

    /// <summary>Draws opaque instances of one model, in any order.</summary>
    Models,

    /// <summary>Draws transparent instances of one model, after the opaque ones and without depth writes.</summary>
    GlassModels,

    /// <summary>Draws quads that share one texture, in order.</summary>
    Rectangles,
}
