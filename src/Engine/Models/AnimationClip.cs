using System.Numerics;

namespace Engine;

/// <summary>A skeletal animation, baked into poses at a fixed rate.</summary>
public sealed class AnimationClip
{
    internal const int PosesPerSecond = 60;

    public required string Name { get; init; }

    /// <summary>In seconds.</summary>
    public float Length { get; init; }

    public bool Loops { get; init; }

    /// <summary>The speed parameter that scales playback; see <see cref="Animator.SetSpeed"/>.</summary>
    public string? SpeedParameter { get; init; }

    public IReadOnlyList<ClipEvent> Events { get; init; } = [];

    /// <summary>Consecutive poses, including one at the clip's end. Each has three matrix rows per bone.</summary>
    internal Vector4[] Poses { get; init; } = [];

    internal int PoseCount { get; init; }
}
