using System.Numerics;

namespace Engine;

/// <summary>A camera's eye for one frame.</summary>
public struct View
{
    /// <summary>From the world, or the canvas, to the drawing area: -1 to 1 in both directions.</summary>
    public Matrix4x4 Matrix;

    /// <summary>The picture to draw into; null for the window.</summary>
    public Picture? Target;

    /// <summary>The part of the target to draw into, from 0 to 1, from the bottom left.</summary>
    public Area Part;

    /// <summary>Paint over all that was there, from the horizon to the top. Without it the view is drawn over the last.</summary>
    public bool Clears;

    public Color Top, Bottom, Fog;

    /// <summary>The distances between which things disappear in the fog.</summary>
    public float FogFrom, FogTo;

    /// <summary>Nearer things hide farther ones. Off on the screen.</summary>
    public bool HasDepth;
}
