using System.Numerics;

namespace Engine;

/// <summary>Which layers touch each other, and questions about what is where.</summary>
public static class Contacts
{
    /// <summary>Let two groups touch; all other pairs ignore each other.</summary>
    public static void Let(Layer these, Layer those) => Host.Current.Contacts.Let(these, those);

    /// <summary>Move a shape and tell what it touches first. What it touches at its start counts, at distance 0.</summary>
    public static bool Sweep(Capsule shape, Vector3 direction, float distance, Layer layers, out Contact first) =>
        Host.Current.Contacts.Sweep(shape, direction, distance, layers, out first);

    /// <summary>Collect everything that a shape touches, nearest first, every collider once.</summary>
    public static void Overlap(Capsule shape, Layer layers, List<Collider> found) =>
        Host.Current.Contacts.Overlap(shape, layers, found);

    /// <summary>The topmost collider drawn under a point of the screen.</summary>
    public static Collider? Pick(Camera camera, Vector2 point, Layer layers) =>
        Host.Current.Contacts.Pick(camera, point, layers);
}
