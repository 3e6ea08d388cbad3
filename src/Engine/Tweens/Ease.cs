namespace Engine;

/// <summary>How a tween gets from its start to its end.</summary>
public readonly partial struct Ease
{
}
