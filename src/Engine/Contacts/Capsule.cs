using System.Numerics;

namespace Engine;

/// <summary>A rounded stick between two points of the world, for asking what is there.</summary>
public readonly record struct Capsule(Vector3 From, Vector3 To, float Radius)
{
    public static Capsule Sphere(Vector3 center, float radius) => new(center, center, radius);
}
