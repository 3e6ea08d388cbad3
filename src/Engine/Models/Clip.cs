namespace Engine;

/// <summary>A movement of a model.</summary>
public sealed partial class Clip
{
    public required string Name { get; init; }

    /// <summary>In seconds.</summary>
    public float Length { get; init; }

    public bool Loops { get; init; }

    /// <summary>The name of the speed that it follows, see <see cref="Animator.SetSpeed"/>.</summary>
    public string? Speed { get; init; }

    public IReadOnlyList<ClipEvent> Events { get; init; } = [];
}

/// <param name="At">In seconds from the clip's start.</param>
public readonly record struct ClipEvent(string Name, float At, int Number);
