namespace Engine;

/// <summary>One draw call or view change for the device.</summary>
public struct DrawCommand
{
    public DrawCommandKind Kind;

    public Model? Model;

    public Texture? Texture;

    public VertexList? Vertices;

    /// <summary>The range of instances, vertices or views.</summary>
    public int First, Count;

    /// <summary>For models: fog depends on height instead of distance.</summary>
    public bool IsBackdrop;

    /// <summary>For quads: use additive blending.</summary>
    public bool Additive;

    /// <summary>Scissor rectangle in canvas units.</summary>
    public Rect ClipRect;
}
