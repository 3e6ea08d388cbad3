using System.Numerics;

namespace Engine;

/// <summary>All colliders of a host, and who touches whom.</summary>
internal sealed class ContactWorld(Host host)
{
    public void Let(Layer these, Layer those) => _ = host;

    public void Step() { }

    public bool Sweep(Capsule shape, Vector3 direction, float distance, Layer layers, out Contact first) => throw new NotImplementedException();

    public void Overlap(Capsule shape, Layer layers, List<Collider> found) => throw new NotImplementedException();

    public Collider? Pick(Camera camera, Vector2 point, Layer layers) => throw new NotImplementedException();
}
