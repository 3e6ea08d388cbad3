using System.Numerics;

namespace Engine;

/// <summary>The render settings of one camera for one frame.</summary>
public struct RenderView
{
    /// <summary>Transforms world or canvas space to clip space.</summary>
    public Matrix4x4 ViewProjection;

    /// <summary>The render target; null for the window.</summary>
    public Texture? Target;

    /// <summary>Normalised to the target's size, with the origin at the bottom left.</summary>
    public Rect Viewport;

    /// <summary>True to clear to the sky gradient; false to draw over the previous view.</summary>
    public bool Clears;

    public Color SkyTop, SkyBottom, FogColor;

    /// <summary>Distances from the camera at which the linear fog starts and becomes opaque.</summary>
    public float FogStart, FogEnd;

    /// <summary>Enables depth testing. False for screen-space UI.</summary>
    public bool HasDepth;
}
