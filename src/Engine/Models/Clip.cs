using System.Numerics;

namespace Engine;

/// <summary>A movement of a model.</summary>
public sealed class Clip
{
    internal const int PosesPerSecond = 60;

    public required string Name { get; init; }

    /// <summary>In seconds.</summary>
    public float Length { get; init; }

    public bool Loops { get; init; }

    /// <summary>The name of the speed that it follows, see <see cref="Animator.SetSpeed"/>.</summary>
    public string? Speed { get; init; }

    public IReadOnlyList<ClipEvent> Events { get; init; } = [];

    /// <summary>One after the other, the last one at the end: three rows of a matrix for every bone.</summary>
    internal Vector4[] Poses { get; init; } = [];

    internal int PoseCount { get; init; }
}

/// <param name="At">In seconds from the clip's start.</param>
public readonly record struct ClipEvent(string Name, float At, int Number);
