using System.Numerics;

namespace Engine;

/// <summary>A world-space capsule for overlap and sweep queries.</summary>
public readonly record struct Capsule(Vector3 From, Vector3 To, float Radius)
{
    public static Capsule Sphere(Vector3 center, float radius) => new(center, center, radius);
}
