/*
 * Stores two opposite corners and derives size and centre from them when read.
 */
using System.Numerics;

namespace Engine;

/// <summary>An axis-aligned bounding box.</summary>
public readonly record struct BoundingBox(Vector3 Min, Vector3 Max)
{
    public Vector3 Size => Max - Min;

    public Vector3 Center => (Min + Max) / 2;
}
