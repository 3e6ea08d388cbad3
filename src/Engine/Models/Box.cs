/*
 * Stores two opposite corners and derives size and centre from them when read.
 */
using System.Numerics;

namespace Engine;

/// <summary>An axis-aligned bounding box.</summary>
public readonly record struct Box(Vector3 Low, Vector3 High)
{
    public Vector3 Size => High - Low;

    public Vector3 Center => (Low + High) / 2;
}
