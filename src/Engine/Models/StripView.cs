using System.Numerics;

namespace Engine;

/// <summary>Repeats models between two places of its object's space: fences, trees, kerbs. Laid anew when one of them changes.</summary>
public sealed class StripView : Component
{
    public Model[] Models { get; set; } = [];

    public Vector3 From { get; set; }

    public Vector3 To { get; set; }

    /// <summary>Metres from one to the next.</summary>
    public float Spacing { get; set; } = 1;

    /// <summary>Which of the models stands where. 0 takes them in turn.</summary>
    public int Seed { get; set; }
}
