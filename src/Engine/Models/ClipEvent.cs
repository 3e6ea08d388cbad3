namespace Engine;

/// <param name="At">In seconds from the clip's start.</param>
public readonly record struct ClipEvent(string Name, float At, int Number);
