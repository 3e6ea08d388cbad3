namespace Engine;

public enum DrawCommandKind
{
    /// <summary>Switches camera: <see cref="DrawCommand.First"/> is an index into <see cref="Frame.Views"/>.</summary>
    SetView,

    /// <summary>Draws opaque instances of one model, in any order.</summary>
    OpaqueModels,

    /// <summary>Draws transparent instances of one model, after the opaque ones and without depth writes.</summary>
    TransparentModels,

    /// <summary>Draws quads that share one texture, in order.</summary>
    Quads,
}
