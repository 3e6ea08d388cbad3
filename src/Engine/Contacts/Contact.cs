using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Engine;

/// <summary>A contact between two colliders, seen from one of them. In query results both fields hold the collider that was hit.</summary>
public readonly record struct Contact(Collider Self, Collider Other, Vector3 Point)
{
    /// <summary>True if the other collider's owner is a T or has a component that is one. Parents are not searched.</summary>
    public bool Is<T>([NotNullWhen(true)] out T? result)
        where T : class
    {
        result = Other.Owner.Find<T>();
        return result != null;
    }
}
