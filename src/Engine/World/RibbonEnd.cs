using System.Numerics;

namespace Engine;

/// <summary>One end of a ribbon segment.</summary>
/// <param name="Side">From the centre line to the edge.</param>
/// <param name="Color">Packed.</param>
internal readonly record struct RibbonEnd(Vector3 Center, Vector3 Side, uint Color);
