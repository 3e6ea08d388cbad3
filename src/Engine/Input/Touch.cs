using System.Numerics;

namespace Engine;

/// <summary>A touch or mouse pointer, in canvas units.</summary>
public readonly record struct Touch(Vector2 Position, Vector2 Delta);
