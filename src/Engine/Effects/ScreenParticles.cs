using System.Numerics;

namespace Engine;

/// <summary>Small pictures that fly over the screen, such as coins to their counter.</summary>
public sealed class ScreenParticles : Element
{
    public Effect? Effect { get; set; }

    /// <summary>Where they fly to. Without one they arrive at the end of their life.</summary>
    public Element? Target { get; set; }

    /// <summary>Raised exactly once for each, at the latest when this is switched off.</summary>
    public Action? Arrived { get; set; }

    /// <param name="from">In canvas units.</param>
    /// <param name="fromRest">They first lie where they started, spread a little.</param>
    public void Emit(int count, Vector2 from, bool fromRest = false) { }
}
