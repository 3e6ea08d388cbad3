using System.Numerics;

namespace Engine;

/// <summary>Numbers and words that pop up in the world, rise and fade.</summary>
public static class FloatingTexts
{
    public static void Show(FloatingStyle style, Vector3 at, float value) { }

    public static void Show(FloatingStyle style, Vector3 at, string text = "") { }
}
