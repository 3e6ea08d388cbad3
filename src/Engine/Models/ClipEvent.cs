namespace Engine;

/// <param name="Time">In seconds from the clip's start.</param>
public readonly record struct ClipEvent(string Name, float Time, int Argument);
