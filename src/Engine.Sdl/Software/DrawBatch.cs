using System.Numerics;

namespace Engine;

/// <summary>A part of a draw command that one thread prepares: some instances of a model or some quads. Or all of a view's sky.</summary>
internal struct DrawBatch
{
    /// <summary>With <see cref="DrawCommandKind.SetView"/>, the batch fills the view with its sky.</summary>
    public DrawCommandKind Kind;

    /// <summary>Indices into the frame.</summary>
    public int Command, View;

    /// <summary>The range of instances or vertices.</summary>
    public int First, Count;

    /// <summary>Of the area that the view draws to, in pixels.</summary>
    public Vector2 Size;

    /// <summary>For quads: the pixels that they may change.</summary>
    public PixelBounds Clip;

    /// <summary>For quads.</summary>
    public SoftwareTexture? Texture;

    /// <summary>For quads: where the prepared ones are.</summary>
    public int FirstQuad, QuadCount;

    /// <summary>The tiles that it may cover, once it is prepared.</summary>
    public TileRange Tiles;
}
