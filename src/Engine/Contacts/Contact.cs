using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Engine;

/// <summary>A touch of two colliders, as one of them sees it. In answers to questions both are the one that was found.</summary>
public readonly record struct Contact(Collider Mine, Collider Other, Vector3 Point)
{
    /// <summary>Whether the other's owner is a T, or has a component that is one. Its parents are never asked.</summary>
    public bool Is<T>([NotNullWhen(true)] out T? thing)
        where T : class
    {
        thing = Other.Owner.Find<T>();
        return thing != null;
    }
}
