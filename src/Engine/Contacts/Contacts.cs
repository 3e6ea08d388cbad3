using System.Numerics;

namespace Engine;

/// <summary>The layer collision matrix and spatial queries.</summary>
public static class Contacts
{
    /// <summary>Enables contacts between two layer masks. Layers ignore each other by default.</summary>
    public static void EnableCollisions(Layer first, Layer second) => Host.Current.Contacts.EnableCollisions(first, second);

    /// <summary>Sweeps a shape and returns the first hit. An overlap at the start counts as a hit at distance 0.</summary>
    public static bool Sweep(Capsule shape, Vector3 direction, float distance, Layer layers, out Contact first) =>
        Host.Current.Contacts.Sweep(shape, direction, distance, layers, out first);

    /// <summary>Fills the list with every collider that overlaps the shape, nearest first.</summary>
    public static void Overlap(Capsule shape, Layer layers, List<Collider> found) =>
        Host.Current.Contacts.Overlap(shape, layers, found);

    /// <summary>The topmost collider under a screen point.</summary>
    public static Collider? Pick(Camera camera, Vector2 point, Layer layers) =>
        Host.Current.Contacts.Pick(camera, point, layers);
}
